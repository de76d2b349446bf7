import { describe, expect, it } from 'vitest';
import {
  backAction,
  jumpToAction,
  type NavigationAction,
  navigateAction,
  popAction,
  popToTopAction,
  pushAction,
  replaceAction,
  resetAction,
  setParamsAction,
} from './actions';
import { applyAction } from './applyAction';
import { stackRouter } from './stackRouter';
import { switchRouter } from './switchRouter';
import { tabRouter } from './tabRouter';
import type { Destination, NavigationState, Route, RouteEntry, Router } from './types';

const leaf: RouteEntry = { screen: () => () => null };
const holds = (router: Router): RouteEntry => ({ ...leaf, router });

const tabs = () =>
  tabRouter(
    {
      Home: holds(stackRouter({ HomeRoot: leaf })),
      Order: holds(stackRouter({ Menu: leaf, Family: leaf })),
      Scan: holds(stackRouter({ PayRoot: leaf, Card: leaf })),
    },
    { home: 'Home' },
  );

const stores = stackRouter({
  StoresRoot: holds(
    tabRouter({ Nearest: holds(switchRouter({ List: leaf, Map: leaf })), Favorites: leaf, Recents: leaf }),
  ),
});

const app = switchRouter(
  {
    App: holds(
      stackRouter({
        Tabs: holds(tabs()),
        Bag: leaf,
        Web: leaf,
        Help: leaf,
        Orders: holds(stackRouter({ Orders: leaf, Review: leaf, Help: leaf })),
        Stores: holds(stores),
      }),
    ),
    Offline: holds(stackRouter({ Landing: leaf, Web: leaf })),
    SignedOut: holds(stackRouter({ Wait: leaf, Tabs: holds(tabs()), Web: leaf })),
  },
  'App',
);

/** What these routes hold lies side by side; everything else holds a stack. */
const sideBySide = ['Tabs', 'StoresRoot', 'Nearest'];

/** "Tabs(Home(HomeRoot)) > Bag": the screens of the shown flow from the lowest up, of tabs the shown one. */
function draw({ routes = [], index = 0, routeName }: Partial<Route>): string {
  const shown = sideBySide.includes(routeName ?? '') ? routes.slice(index, index + 1) : routes;
  return shown.map(route => (route.routes ? `${route.key}(${draw(route)})` : route.key)).join(' > ');
}

const go = (routeName: string, more: Partial<Destination> = {}) =>
  navigateAction({ routeName, key: routeName, ...more });
const play = (actions: readonly NavigationAction[], from: NavigationState = app.open()) =>
  actions.reduce<NavigationState>((state, action) => applyAction(app, state, action), from);
const shownFlow = ({ routes, index }: NavigationState): Partial<Route> => routes[index] ?? {};
const flow = (actions: readonly NavigationAction[]) => draw(shownFlow(play(actions)));

const paramsOf = (state: Partial<Route>, key: string): unknown =>
  state.routes?.map(route => (route.key === key && route.params) || paramsOf(route, key)).find(Boolean);

const home = 'Tabs(Home(HomeRoot))';

describe('a destination', () => {
  it.each<[string, NavigationAction[], string]>([
    ['opens above what is shown', [go('Bag')], `${home} > Bag`],
    ['is gone back to when its key is open', [go('Bag'), go('Web'), go('Help'), go('Bag')], `${home} > Bag`],
    [
      'is gone back to by its name when it has no key',
      [go('Web'), go('Bag'), navigateAction({ routeName: 'Web' })],
      `${home} > Web`,
    ],
    [
      'opens once more under another key',
      [go('Web', { key: 'Web-a' }), go('Web', { key: 'Web-b' })],
      `${home} > Web-a > Web-b`,
    ],
    ['is looked for in the innermost navigator first', [go('Orders'), go('Help')], `${home} > Orders(Orders > Help)`],
    ['is found further out', [go('Orders'), go('Bag')], `${home} > Orders(Orders) > Bag`],
    ['is found behind another tab', [go('PayRoot')], 'Tabs(Scan(PayRoot))'],
    ['closes what lies above its tab', [go('Bag'), go('Web'), go('Scan')], 'Tabs(Scan(PayRoot))'],
    ['keeps the tab as it was left', [go('Card'), go('Home'), go('Scan')], 'Tabs(Scan(PayRoot > Card))'],
    ['does next what it carries', [go('Bag'), go('Tabs', { action: go('Card') })], 'Tabs(Scan(PayRoot > Card))'],
    ['opens a stack for one of its screens alone', [go('Orders', { action: go('Help') })], `${home} > Orders(Help)`],
    [
      'ignores an unknown step that it carries',
      [go('Tabs', { action: go('PayRoot', { action: go('Nowhere') }) })],
      'Tabs(Scan(PayRoot))',
    ],
    ['changes nothing when nobody knows it', [go('Bag'), go('Nowhere'), go('toString')], `${home} > Bag`],
    ['is a flow only by the name of the flow', [go('Bag'), go('Offline'), go('Web')], 'Landing > Web'],
    ['finds the flow as it was left', [go('Bag'), go('Offline'), go('Web'), go('App')], `${home} > Bag`],
    ['switches without a trace', [go('Stores'), go('Map')], `${home} > Stores(StoresRoot(Nearest(Map)))`],
  ])('%s', (_, actions, expected) => expect(flow(actions)).toBe(expected));

  it('brings its parameters, which join those of an open screen', () => {
    const state = play([
      go('Bag', { params: { from: 'home', isEmpty: true } }),
      go('Web'),
      go('Bag', { params: { from: 'web' } }),
    ]);
    expect(paramsOf(state, 'Bag')).toEqual({ from: 'web', isEmpty: true });
  });

  it('hands its parameters to the first screen of the navigator that it opens', () => {
    const state = play([go('Stores', { params: { slideUp: true } })]);
    expect([paramsOf(state, 'Stores'), paramsOf(state, 'List')]).toEqual([{ slideUp: true }, { slideUp: true }]);
  });

  it('leaves the very same state when it is shown already and tells nothing new', () => {
    const state = play([go('Bag', { params: { from: 'home' } })]);
    expect(play([go('Bag', { params: { from: 'home' } }), go('Bag'), go('App')], state)).toBe(state);
  });
});

describe('back', () => {
  it.each<[string, NavigationAction[], string]>([
    ['closes the shown screen', [go('Bag'), go('Web'), backAction()], `${home} > Bag`],
    [
      'closes the screen with the key and all above it',
      [go('Bag'), go('Web'), go('Help'), backAction('Web')],
      `${home} > Bag`,
    ],
    ['closes the route of a stack from its first screen', [go('Bag'), go('Orders'), backAction()], `${home} > Bag`],
    ['closes a stack by the key of its first screen', [go('Orders'), go('Review'), backAction('Orders')], home],
    ['leaves tabs that have no home', [go('Stores'), go('Recents'), backAction('Recents')], home],
    ['leads from another tab to Home', [go('Scan'), backAction()], home],
    ['closes what a tab holds first', [go('Card'), backAction(null)], 'Tabs(Scan(PayRoot))'],
    [
      'does nothing for a screen that has gone',
      [go('Bag'), go('Web'), backAction('Web'), backAction('Web')],
      `${home} > Bag`,
    ],
    ['does nothing for the first screen of a hidden tab', [go('Scan'), backAction('HomeRoot')], 'Tabs(Scan(PayRoot))'],
  ])('%s', (_, actions, expected) => expect(flow(actions)).toBe(expected));

  it('gives back the very same state where nothing is left, and never leaves the flow', () => {
    const state = play([go('SignedOut')]);
    expect(play([backAction(), backAction('Wait'), backAction('SignedOut'), popAction()], state)).toBe(state);
  });
});

describe('a stack', () => {
  it.each<[string, NavigationAction[], string]>([
    [
      'opens a screen twice when told to',
      [go('Web'), pushAction({ routeName: 'Web' }), pushAction({ routeName: 'Web', key: 'Web' })],
      `${home} > Web > Web-2 > Web-3`,
    ],
    ['closes several, but never its first', [go('Bag'), go('Web'), go('Help'), popAction(2)], `${home} > Bag`],
    [
      'lets the stack around close where it has nothing to close',
      [go('Bag'), go('Orders'), popAction()],
      `${home} > Bag`,
    ],
    [
      'goes back to its first screen',
      [go('Bag'), go('Orders'), go('Review'), go('Help'), popToTopAction()],
      `${home} > Bag > Orders(Orders)`,
    ],
    ['stays at its first screen', [go('Bag'), go('Orders'), popToTopAction()], `${home} > Bag > Orders(Orders)`],
    [
      'goes back to its first screen by its key',
      [go('Card'), go('Bag'), popToTopAction('Scan')],
      'Tabs(Scan(PayRoot)) > Bag',
    ],
    [
      'puts a screen in the place of the shown one',
      [go('Bag'), go('Web'), replaceAction({ routeName: 'Help' })],
      `${home} > Bag > Help`,
    ],
    [
      'puts a screen in the place of a certain one',
      [go('Bag'), go('Web'), replaceAction({ routeName: 'Help' }, 'Bag')],
      `${home} > Help > Web`,
    ],
    ['replaces nothing that has gone', [go('Bag'), replaceAction({ routeName: 'Help' }, 'Web')], `${home} > Bag`],
    ['makes a new screen of a replaced one', [go('Web'), replaceAction({ routeName: 'Web' })], `${home} > Web-2`],
    [
      'lets the stack around replace what it lacks itself',
      [go('Orders'), replaceAction({ routeName: 'Bag' })],
      `${home} > Bag`,
    ],
  ])('%s', (_, actions, expected) => expect(flow(actions)).toBe(expected));
});

describe('a reset', () => {
  it.each<[string, NavigationAction[], string]>([
    ['rebuilds the outermost stack', [go('Orders'), go('Help'), resetAction(0, [go('Tabs')])], home],
    [
      'opens what its routes carry',
      [resetAction(1, [go('Tabs', { action: go('PayRoot') }), go('Bag')])],
      'Tabs(Scan(PayRoot)) > Bag',
    ],
    [
      'forgets what the tabs held',
      [go('Card'), resetAction(0, [go('Tabs', { action: go('Scan') })])],
      'Tabs(Scan(PayRoot))',
    ],
    [
      'rebuilds a certain stack, shown or not',
      [go('Bag'), resetAction(1, [go('Menu'), go('Family')], 'Order'), go('Order')],
      'Tabs(Order(Menu > Family))',
    ],
    ['does nothing where the stack lacks a route', [go('Offline'), resetAction(0, [go('Tabs')])], 'Landing'],
    [
      'does nothing in a flow that is not shown',
      [go('Bag'), resetAction(0, [go('Tabs')], 'SignedOut')],
      `${home} > Bag`,
    ],
    ['shows no more than it has', [resetAction(1, [go('Tabs')])], home],
    ['leaves nobody without a screen', [go('Bag'), resetAction(0, [])], `${home} > Bag`],
  ])('%s', (_, actions, expected) => expect(flow(actions)).toBe(expected));
});

describe('tabs', () => {
  it.each<[string, NavigationAction[], string]>([
    ['show another place', [jumpToAction(2)], 'Tabs(Scan(PayRoot))'],
    [
      'are found by the key of their route',
      [go('Stores'), jumpToAction(1, 'Tabs')],
      'Tabs(Order(Menu)) > Stores(StoresRoot(Nearest(List)))',
    ],
    ['are asked innermost first', [go('Stores'), jumpToAction(1)], `${home} > Stores(StoresRoot(Favorites))`],
    ['have no place beyond the last', [jumpToAction(3)], home],
    ['never change the flow', [go('Offline'), jumpToAction(2)], 'Landing'],
  ])('%s', (_, actions, expected) => expect(flow(actions)).toBe(expected));
});

it('sets parameters of a screen wherever it is, functions too', () => {
  const onClose = () => {};
  const state = play([go('Bag'), go('Web'), setParamsAction('Bag', { onClose })]);
  expect(draw(shownFlow(state))).toBe(`${home} > Bag > Web`);
  expect(paramsOf(state, 'Bag')).toEqual({ onClose });
  expect(play([setParamsAction('Bag', { onClose }), setParamsAction('Gone', { onClose })], state)).toBe(state);
});

it('leaves every record as it was that the action does not concern', () => {
  const state = play([go('Card'), go('Bag')]);
  const next = play([setParamsAction('Card', { isOpen: true })], state);
  expect(shownFlow(next).routes?.[1]).toBe(shownFlow(state).routes?.[1]);
  expect(next.routes.slice(1).every((route, place) => route === state.routes[place + 1])).toBe(true);
});
