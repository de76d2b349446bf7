/*
 * Plays lists of actions on nested routers and compares what is open afterwards. `play` folds the
 * actions over a state with `applyAction`, `draw` turns the shown flow into a line of keys, and
 * the tables state that line for each case. Where a test uses `toBe` on a state or record,
 * identity itself is the point: an action that changes nothing must hand back the same object. The
 * routers are shared between tests, while states start from a fresh `open()` unless one is passed
 * in.
 */
import { describe, expect, it } from 'vitest';
import {
  backAction,
  jumpToAction,
  type NavigationAction,
  navigateAction,
  popAction,
  popToTopAction,
  replaceAction,
  resetAction,
  setParamsAction,
} from './actions';
import { applyAction } from './applyAction';
import type { RouteName } from './routeNames';
import { stackRouter } from './stackRouter';
import { switchRouter } from './switchRouter';
import { tabRouter } from './tabRouter';
import type { Destination, NavigationState, Route, RouteEntry, Router } from './types';

/**
 * Nothing is drawn in these tests, so one empty screen serves for every route.
 */
const leaf = { screen: () => () => null };
/**
 * The router is what makes `openRoute` add inner routes and an index to the record.
 */
const holds = (router: Router): RouteEntry => ({ ...leaf, router });

/**
 * Scan is at place 2, which the jumps below count on. Each call builds its own routers, one set
 * for each of the two flows with tabs.
 */
const tabs = () =>
  tabRouter(
    {
      Home: holds(stackRouter({ HomeRoot: leaf })),
      Order: holds(stackRouter({ OrderRoot: leaf, StoreDetail: leaf })),
      Scan: holds(stackRouter({ PayRoot: leaf, ManageCards: leaf })),
    },
    { home: 'Home' },
  );

/**
 * A stack around tabs around a switch, to test answers from several depths. These tabs name no
 * home, so back has to leave them.
 */
const stores = stackRouter({
  SelectStoreRoot: holds(
    tabRouter({
      StoreMapSwitcher: holds(switchRouter({ SelectStoreList: leaf, SelectStoreMap: leaf })),
      SelectStoreFavorites: leaf,
      SelectStoreRecent: leaf,
    }),
  ),
});

/**
 * Some names repeat on purpose of the cases below: RecentOrders is both a route and the first
 * screen of its stack, OrderHelp is in two nested stacks, and WebView is in each flow. Which one
 * an action reaches depends on the order of the search.
 */
const app = switchRouter(
  {
    App: holds(
      stackRouter({
        Tabs: holds(tabs()),
        OrderBag: leaf,
        WebView: leaf,
        OrderHelp: leaf,
        RecentOrders: holds(stackRouter({ RecentOrders: leaf, HomeReviewOrder: leaf, OrderHelp: leaf })),
        SelectStore: holds(stores),
      }),
    ),
    Offline: holds(stackRouter({ OfflineLanding: leaf, WebView: leaf })),
    UnauthorizedFlow: holds(stackRouter({ UnauthorizedFlowLanding: leaf, Tabs: holds(tabs()), WebView: leaf })),
  },
  'App',
);

/** What these routes hold lies side by side; everything else holds a stack. */
const sideBySide = ['Tabs', 'SelectStoreRoot', 'StoreMapSwitcher'];

/** "Tabs(Home(HomeRoot)) > Bag": the screens of the shown flow from the lowest up, of tabs the shown one. */
function draw({ routes = [], index = 0, routeName }: Partial<Route>): string {
  // A place outside the routes gives an empty slice, so it draws as nothing instead of failing.
  const shown = sideBySide.includes(routeName ?? '') ? routes.slice(index, index + 1) : routes;
  // Draws keys, not names, so two copies of a screen can be told apart, as in "WebView-a >
  // WebView-b".
  return shown.map(route => (route.routes ? `${route.key}(${draw(route)})` : route.key)).join(' > ');
}

/**
 * The name serves as key unless `more` brings another. Cases about a missing key must call
 * `navigateAction` directly.
 */
const go = (routeName: RouteName, more: Partial<Destination> = {}) =>
  navigateAction({ routeName, key: routeName, ...more });
/**
 * The default is evaluated on each call, so no case sees the state of another.
 */
const play = (actions: readonly NavigationAction[], from: NavigationState = app.open()) =>
  actions.reduce<NavigationState>((state, action) => applyAction(app, state, action), from);
const shownFlow = ({ routes, index }: NavigationState): Partial<Route> => routes[index] ?? {};
const flow = (actions: readonly NavigationAction[]) => draw(shownFlow(play(actions)));

/**
 * Searches depth first and takes a route's own parameters before those of anything inside it.
 * Undefined when no route with the key has any.
 */
const paramsOf = (state: Partial<Route>, key: string): unknown =>
  state.routes?.map(route => (route.key === key && route.params) || paramsOf(route, key)).find(Boolean);

/**
 * What the App flow draws before anything is opened, and after all of it has been closed again.
 */
const home = 'Tabs(Home(HomeRoot))';

// Routes are asked from the innermost shown one outward, then the hidden ones. After RecentOrders,
// OrderHelp therefore lands in the inner stack, although the App stack has one too; OrderBag is
// unknown there and opens one level further out.
describe('a destination', () => {
  // Each row holds a title, the actions in order and the expected drawing of the shown flow.
  it.each<[string, NavigationAction[], string]>([
    ['opens above what is shown', [go('OrderBag')], `${home} > OrderBag`],
    [
      'is gone back to when its key is open',
      [go('OrderBag'), go('WebView'), go('OrderHelp'), go('OrderBag')],
      `${home} > OrderBag`,
    ],
    [
      'is gone back to by its name when it has no key',
      [go('WebView'), go('OrderBag'), navigateAction({ routeName: 'WebView' })],
      `${home} > WebView`,
    ],
    [
      'opens once more under another key',
      [go('WebView', { key: 'WebView-a' }), go('WebView', { key: 'WebView-b' })],
      `${home} > WebView-a > WebView-b`,
    ],
    [
      'is looked for in the innermost navigator first',
      [go('RecentOrders'), go('OrderHelp')],
      `${home} > RecentOrders(RecentOrders > OrderHelp)`,
    ],
    ['is found further out', [go('RecentOrders'), go('OrderBag')], `${home} > RecentOrders(RecentOrders) > OrderBag`],
    ['is found behind another tab', [go('PayRoot')], 'Tabs(Scan(PayRoot))'],
    ['closes what lies above its tab', [go('OrderBag'), go('WebView'), go('Scan')], 'Tabs(Scan(PayRoot))'],
    ['keeps the tab as it was left', [go('ManageCards'), go('Home'), go('Scan')], 'Tabs(Scan(PayRoot > ManageCards))'],
    [
      'does next what it carries',
      [go('OrderBag'), go('Tabs', { action: go('ManageCards') })],
      'Tabs(Scan(PayRoot > ManageCards))',
    ],
    [
      'opens a stack for one of its screens alone',
      [go('RecentOrders', { action: go('OrderHelp') })],
      `${home} > RecentOrders(OrderHelp)`,
    ],
    [
      'ignores an unknown step that it carries',
      [go('Tabs', { action: go('PayRoot', { action: go('FuelLanding') }) })],
      'Tabs(Scan(PayRoot))',
    ],
    [
      'changes nothing when nobody knows it',
      [go('OrderBag'), go('FuelLanding'), go('ReviewOrder')],
      `${home} > OrderBag`,
    ],
    [
      'is a flow only by the name of the flow',
      [go('OrderBag'), go('Offline'), go('WebView')],
      'OfflineLanding > WebView',
    ],
    ['finds the flow as it was left', [go('OrderBag'), go('Offline'), go('WebView'), go('App')], `${home} > OrderBag`],
    [
      'switches without a trace',
      [go('SelectStore'), go('SelectStoreMap')],
      `${home} > SelectStore(SelectStoreRoot(StoreMapSwitcher(SelectStoreMap)))`,
    ],
  ])('%s', (_, actions, expected) => expect(flow(actions)).toBe(expected));

  it('brings its parameters, which join those of an open screen', () => {
    // WebView lies between, so the second visit has to find the open OrderBag rather than the
    // shown screen.
    const state = play([
      go('OrderBag', { params: { from: 'home', isEmpty: true } }),
      go('WebView'),
      go('OrderBag', { params: { from: 'web' } }),
    ]);
    // New values win and old ones stay: `from` turns into "web", while `isEmpty` is kept from the
    // first visit.
    expect(paramsOf(state, 'OrderBag')).toEqual({ from: 'web', isEmpty: true });
  });

  // `openRoute` stores the parameters on the route and also passes them to its router, which
  // repeats this a level deeper. They reach SelectStoreList through two navigators in between.
  it('hands its parameters to the first screen of the navigator that it opens', () => {
    const state = play([go('SelectStore', { params: { slideUp: true } })]);
    expect([paramsOf(state, 'SelectStore'), paramsOf(state, 'SelectStoreList')]).toEqual([
      { slideUp: true },
      { slideUp: true },
    ]);
  });

  it('leaves the very same state when it is shown already and tells nothing new', () => {
    const state = play([go('OrderBag', { params: { from: 'home' } })]);
    // Equal values, no parameters at all and the flow already shown: none of the three may copy a
    // record, hence `toBe`.
    expect(play([go('OrderBag', { params: { from: 'home' } }), go('OrderBag'), go('App')], state)).toBe(state);
  });
});

// Back is offered to the navigator of the shown or named route first, then to those around it.
// With the key RecentOrders the inner screen is found before the route that holds it; being the
// first of its stack it can't close there, so the App stack closes the whole route.
describe('back', () => {
  it.each<[string, NavigationAction[], string]>([
    ['closes the shown screen', [go('OrderBag'), go('WebView'), backAction()], `${home} > OrderBag`],
    [
      'closes the screen with the key and all above it',
      [go('OrderBag'), go('WebView'), go('OrderHelp'), backAction('WebView')],
      `${home} > OrderBag`,
    ],
    [
      'closes the route of a stack from its first screen',
      [go('OrderBag'), go('RecentOrders'), backAction()],
      `${home} > OrderBag`,
    ],
    [
      'closes a stack by the key of its first screen',
      [go('RecentOrders'), go('HomeReviewOrder'), backAction('RecentOrders')],
      home,
    ],
    [
      'leaves tabs that have no home',
      [go('SelectStore'), go('SelectStoreRecent'), backAction('SelectStoreRecent')],
      home,
    ],
    ['leads from another tab to Home', [go('Scan'), backAction()], home],
    ['closes what a tab holds first', [go('ManageCards'), backAction(null)], 'Tabs(Scan(PayRoot))'],
    [
      'does nothing for a screen that has gone',
      [go('OrderBag'), go('WebView'), backAction('WebView'), backAction('WebView')],
      `${home} > OrderBag`,
    ],
    ['does nothing for the first screen of a hidden tab', [go('Scan'), backAction('HomeRoot')], 'Tabs(Scan(PayRoot))'],
  ])('%s', (_, actions, expected) => expect(flow(actions)).toBe(expected));

  // One screen is left in this flow. Back without a key, with the screen's key, with the flow's
  // key, and pop must each go unanswered.
  it('gives back the very same state where nothing is left, and never leaves the flow', () => {
    const state = play([go('UnauthorizedFlow')]);
    expect(
      play([backAction(), backAction('UnauthorizedFlowLanding'), backAction('UnauthorizedFlow'), popAction()], state),
    ).toBe(state);
  });
});

// Pop, replace and return to the first screen start at the innermost stack and move outward when
// it can't answer. Replacing RecentOrders with OrderBag shows this: the inner stack lacks
// OrderBag, so the outer one replaces the route as a whole. A key given to `popToTopAction` means
// a route that holds others, which is why the first screen named RecentOrders isn't mistaken for
// its stack.
describe('a stack', () => {
  it.each<[string, NavigationAction[], string]>([
    [
      'closes one after another, but never its first',
      [go('OrderBag'), go('WebView'), popAction(), popAction(), popAction()],
      home,
    ],
    [
      'lets the stack around close where it has nothing to close',
      [go('OrderBag'), go('RecentOrders'), popAction()],
      `${home} > OrderBag`,
    ],
    [
      'goes back to its first screen',
      [go('OrderBag'), go('RecentOrders'), go('HomeReviewOrder'), go('OrderHelp'), popToTopAction()],
      `${home} > OrderBag > RecentOrders(RecentOrders)`,
    ],
    [
      'stays at its first screen',
      [go('OrderBag'), go('RecentOrders'), popToTopAction()],
      `${home} > OrderBag > RecentOrders(RecentOrders)`,
    ],
    [
      'goes back to its first screen by its key',
      [go('ManageCards'), go('OrderBag'), popToTopAction('Scan')],
      'Tabs(Scan(PayRoot)) > OrderBag',
    ],
    [
      'goes back to its first screen, which goes by the same name',
      [go('RecentOrders'), go('HomeReviewOrder'), popToTopAction('RecentOrders')],
      `${home} > RecentOrders(RecentOrders)`,
    ],
    [
      'puts a screen in the place of the shown one',
      [go('OrderBag'), go('WebView'), replaceAction({ routeName: 'OrderHelp' })],
      `${home} > OrderBag > OrderHelp`,
    ],
    [
      'puts a screen in the place of a certain one',
      [go('OrderBag'), go('WebView'), replaceAction({ routeName: 'OrderHelp' }, 'OrderBag')],
      `${home} > OrderHelp > WebView`,
    ],
    [
      'replaces nothing that has gone',
      [go('OrderBag'), replaceAction({ routeName: 'OrderHelp' }, 'WebView')],
      `${home} > OrderBag`,
    ],
    [
      'makes a new screen of a replaced one',
      [go('WebView'), replaceAction({ routeName: 'WebView' })],
      `${home} > WebView-2`,
    ],
    [
      'lets the stack around replace what it lacks itself',
      [go('RecentOrders'), replaceAction({ routeName: 'OrderBag' })],
      `${home} > OrderBag`,
    ],
  ])('%s', (_, actions, expected) => expect(flow(actions)).toBe(expected));
});

// Without a key the search runs from the outside inward, opposite to back, so the App stack is
// rebuilt even while RecentOrders is shown. An index past the end is cut to what there is: 1 with
// a single route shows place 0. An empty list or an unknown route leaves the stack alone.
describe('a reset', () => {
  it.each<[string, NavigationAction[], string]>([
    ['rebuilds the outermost stack', [go('RecentOrders'), go('OrderHelp'), resetAction(0, [go('Tabs')])], home],
    [
      'opens what its routes carry',
      [resetAction(1, [go('Tabs', { action: go('PayRoot') }), go('OrderBag')])],
      'Tabs(Scan(PayRoot)) > OrderBag',
    ],
    [
      'forgets what the tabs held',
      [go('ManageCards'), resetAction(0, [go('Tabs', { action: go('Scan') })])],
      'Tabs(Scan(PayRoot))',
    ],
    [
      'rebuilds a certain stack, shown or not',
      [go('OrderBag'), resetAction(1, [go('OrderRoot'), go('StoreDetail')], 'Order'), go('Order')],
      'Tabs(Order(OrderRoot > StoreDetail))',
    ],
    ['does nothing where the stack lacks a route', [go('Offline'), resetAction(0, [go('Tabs')])], 'OfflineLanding'],
    [
      'does nothing in a flow that is not shown',
      [go('OrderBag'), resetAction(0, [go('Tabs')], 'UnauthorizedFlow')],
      `${home} > OrderBag`,
    ],
    ['shows no more than it has', [resetAction(1, [go('Tabs')])], home],
    ['leaves nobody without a screen', [go('OrderBag'), resetAction(0, [])], `${home} > OrderBag`],
  ])('%s', (_, actions, expected) => expect(flow(actions)).toBe(expected));
});

// Places count from 0, so 2 is Scan and 3 is nothing. Switches have places too but must pass a
// jump on: jumping to 1 in SelectStore shows SelectStoreFavorites, not SelectStoreMap, and jumping
// to 2 from Offline doesn't reach the third flow.
describe('tabs', () => {
  it.each<[string, NavigationAction[], string]>([
    ['show another place', [jumpToAction(2)], 'Tabs(Scan(PayRoot))'],
    [
      'are found by the key of their route',
      [go('SelectStore'), jumpToAction(1, 'Tabs')],
      'Tabs(Order(OrderRoot)) > SelectStore(SelectStoreRoot(StoreMapSwitcher(SelectStoreList)))',
    ],
    [
      'are asked innermost first',
      [go('SelectStore'), jumpToAction(1)],
      `${home} > SelectStore(SelectStoreRoot(SelectStoreFavorites))`,
    ],
    ['have no place beyond the last', [jumpToAction(3)], home],
    ['never change the flow', [go('Offline'), jumpToAction(2)], 'OfflineLanding'],
  ])('%s', (_, actions, expected) => expect(flow(actions)).toBe(expected));
});

it('sets parameters of a screen wherever it is, functions too', () => {
  // Kept in one constant because parameters are compared with `Object.is`; a second arrow function
  // would count as new.
  const onClose = () => {};
  const state = play([go('OrderBag'), go('WebView'), setParamsAction('OrderBag', { onClose })]);
  // Setting parameters must not bring the screen forward, so WebView stays on top.
  expect(draw(shownFlow(state))).toBe(`${home} > OrderBag > WebView`);
  expect(paramsOf(state, 'OrderBag')).toEqual({ onClose });
  // The same function again and a key that is open nowhere both leave the state untouched.
  expect(play([setParamsAction('OrderBag', { onClose }), setParamsAction('Gone', { onClose })], state)).toBe(state);
});

it('leaves every record as it was that the action does not concern', () => {
  const state = play([go('ManageCards'), go('OrderBag')]);
  const next = play([setParamsAction('ManageCards', { isOpen: true })], state);
  // ManageCards lies under Tabs at place 0, so OrderBag at place 1 must still be the same record.
  // Only the records on the way to the change are copied.
  expect(shownFlow(next).routes?.[1]).toBe(shownFlow(state).routes?.[1]);
  // The slice drops the shown flow, so `place` is one behind the index in `state.routes`.
  expect(next.routes.slice(1).every((route, place) => route === state.routes[place + 1])).toBe(true);
});

// While a cover is shown, the flow beneath can still answer what the cover can't.
describe('a cover', () => {
  // Only Offline is marked as a cover. UnauthorizedFlow holds no routes, so it draws as an empty
  // string.
  const covering = switchRouter(
    {
      App: holds(stackRouter({ HomeRoot: leaf, OrderBag: leaf, WebView: leaf })),
      Offline: { ...holds(stackRouter({ OfflineLanding: leaf, WebView: leaf })), isCover: true },
      UnauthorizedFlow: leaf,
    },
    'App',
  );
  // Does for this router what `flow` does for `app`.
  const shown = (actions: readonly NavigationAction[]) =>
    draw(shownFlow(actions.reduce((state, action) => applyAction(covering, state, action), covering.open())));

  // Each row starts with WebView open in App and Offline on top. OrderBag is unknown to Offline,
  // so it opens beneath and appears only after going to App, whereas WebView is known to both and
  // opens in the cover. Back without a key concerns the shown flow alone, so App keeps its
  // WebView.
  it.each<[string, NavigationAction[], string]>([
    ['opens a screen beneath', [go('OrderBag'), go('App')], 'HomeRoot > WebView > OrderBag'],
    ['closes one there', [backAction('WebView'), go('App')], 'HomeRoot'],
    ['starts that flow afresh', [resetAction(1, [go('HomeRoot'), go('OrderBag')]), go('App')], 'HomeRoot > OrderBag'],
    ['stays itself in view', [go('OrderBag')], 'OfflineLanding'],
    ['answers first', [go('WebView')], 'OfflineLanding > WebView'],
    ['keeps back to itself', [backAction(), go('App')], 'HomeRoot > WebView'],
    ['is over nothing but what was shown', [go('UnauthorizedFlow'), go('OrderBag')], ''],
  ])('%s', (_, actions, expected) => expect(shown([go('WebView'), go('Offline'), ...actions])).toBe(expected));
});
