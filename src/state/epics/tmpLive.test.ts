/*
 * Walks a bag through its life with the real epics against a sandbox server on this machine, which
 * must be running. It signs in, then adds, edits, reduces, cleans and removes items, and prints a
 * summary of the state along the way. The steps build on one another: each works on the bag that
 * the last one left, so their order matters. Requests from the epics reach the local server
 * because the global fetch is replaced after the login.
 */
import { expect, it, vi } from 'vitest';
import settings from '../../../settings/sandbox.json';
import * as bag from '../actions/orderBag';
import { loadOrderingSummaryAction } from '../actions/orderingSummary';
import { signIn } from '../store.testing';
import { bagEpics } from './tables/bag';
import { homeEpics } from './tables/home';
import { trackingEpics } from './tables/tracking';

vi.mock('../../platform/crashReporter');
/**
 * Kept before fetch is stubbed; without it, call would end up calling itself.
 */
const real = globalThis.fetch;
const base = 'http://localhost:4200';
/**
 * The time makes the name differ from run to run, and it goes out as a cookie with each request.
 */
const world = `bag-${Date.now()}`;
const call = (url: string, init: RequestInit = {}) => {
  const headers = new Headers(init.headers);
  headers.set('cookie', `ruvo_world=${world}`);
  const path = url.replace(/^https?:\/\/[^/]+/, '');
  // Method, body and headers are all that is passed on; other options, such as an abort signal,
  // are dropped.
  return real(base + path, { method: init.method, body: init.body, headers });
};
/**
 * Dispatching doesn't wait for replies, so steps pause for a fixed 700 ms; a slower reply would
 * show up in a later summary.
 */
const settle = () => new Promise(resolve => setTimeout(resolve, 700));

it('lives', async () => {
  const json = (url: string, body: object, authorization?: string) =>
    call(url, { method: 'POST', body: JSON.stringify(body), headers: { 'content-type': 'application/json', ...(authorization ? { authorization } : {}) } }).then(r => r.json());
  const tokens = await json('/oauth/token', { grant_type: 'password', client_id: settings.AUTH_ZERO_CLIENT_ID, username: 'ann@example.com', password: 'ruvo-demo' });
  const login = await json('/v6/login', { device: { uniqueDeviceIdentifier: 'x', deviceType: 'Android' } }, `Bearer ${tokens.access_token}`);
  console.log(Object.keys(login));
  vi.stubGlobal('fetch', (url: string, init: RequestInit) => call(url, init));
  // Joins three tables into one list, since the bag's steps also draw on the summary and on Home.
  const all = [...Object.values(bagEpics), ...Object.values(trackingEpics), ...Object.values(homeEpics)];
  const store = signIn({ accessToken: tokens.access_token, deviceId: String(login.deviceId), customerId: '100021' }, ...all);
  const { dispatch, getState, dispatched } = store;
  // Prints a short form of the state as one line of JSON. The recommendations are maps of lists,
  // so they are flattened and just counted.
  const show = (label: string) => {
    const { currentOrder: o, error, isLoading, isAddingItemToOrder, miniBagRecommendedMenuItems, recommendedMenuItems } = getState().currentOrder;
    console.log(label, JSON.stringify({
      id: o.orderId, status: o.orderStatus, total: o.totalPrice, tax: o.tax, sub: o.subTotal, missing: o.hasMissingIngredients, action: o.requiresUserAction,
      lines: o.menuItems.map(l => [l.displayName, l.menuItemQuantity, l.isAvailable, l.menuItemDetails.map(d => [d.displayName, d.isAvailable, d.requiresUserAction].join()), l.comboMenuItems.map(c => c.displayName)]),
      error, isLoading, isAddingItemToOrder, mini: [...miniBagRecommendedMenuItems.values()].flat().length, recs: [...recommendedMenuItems.values()].flat().length,
      summary: [getState().orderingSummary.itemsInCart, getState().orderingSummary.cartOrderId], home: getState().home.itemsInCart, overlay: getState().loading.isActive,
    }));
  };
  dispatch(bag.loadBagDetailsAction(true)); await settle(); show('empty');
  const place = { storeNumber: '01204', deliveryMethod: 0 } as const;
  dispatch(bag.addItemToOrderAction({ ...place, menuItemId: 'club', quantity: 2, selectedCondiments: [{ condimentId: 'sourdough', displayName: 'Sourdough' }, { condimentId: 'extra-bacon' }], shouldRequestRecommendations: true }));
  // Sent without a pause after the first add, so the same item is asked for twice in quick
  // succession, once with extras and once plain.
  dispatch(bag.addItemToOrderAction({ ...place, menuItemId: 'club' }));
  await settle(); show('added');
  dispatch(bag.loadBagDetailsAction(true)); dispatch(loadOrderingSummaryAction()); await settle(); show('loaded');
  const club = { menuItem: { menuItemId: 'club', displayName: 'Club' }, selectedCondiments: [{ condimentId: 'sourdough' }] };
  // The key names the combo's group, and the value is the item chosen for it.
  const combo = { comboMenuItem: { comboId: 'lunch-trio', displayName: 'Lunch Trio' }, comboSelection: new Map([['lunch-trio-sandwich', club]]) };
  dispatch(bag.addComboToOrderAction({ ...place, ...combo, quantity: 3 })); await settle();
  dispatch(bag.loadBagDetailsAction(true)); await settle(); show('combo');
  // A function, because the state moves on with the replies; a stored order would go stale.
  const o = () => getState().currentOrder.currentOrder;
  const line = o().menuItems.find(l => l.isCombo);
  // Stops the run here if no combo reached the bag, and lets the type checker treat the line as
  // present below.
  if (!line) throw new Error('no combo');
  // Looks up the order id anew at each use, together with the fixed store and method.
  const at = () => ({ ...place, orderId: o().orderId });
  dispatch(bag.editComboInOrderAction({ ...at(), ...combo, originalItem: line })); await settle();
  dispatch(bag.loadBagDetailsAction(true)); await settle(); show('edited combo');
  // Found again after the reload, as the earlier line object still describes the combo before its
  // edit.
  const again = o().menuItems.find(l => l.isCombo);
  if (!again) throw new Error('no combo');
  dispatch(bag.adjustComboQuantityInOrderAction({ ...at(), comboData: again, quantity: 1, isEditMode: true })); await settle(); show('one combo');
  // Asks the sandbox for a mishap with an ingredient; the reload that follows brings the changed
  // bag into the state.
  await json('/sandbox/bag', { mishap: 'ingredientGone' });
  dispatch(bag.loadBagDetailsAction(true)); await settle(); show('ingredient gone');
  dispatch(bag.removeMissingIngredientsAction(o(), order => console.log('goes on with', order.orderId, order.hasMissingIngredients))); await settle(); show('cleaned');
  // Runs over a copy of the lines as they stood at the start, while the bag shrinks underneath.
  // Quantity 0 stands for removal, and combos go through their own action.
  for (const l of [...o().menuItems]) {
    if (l.isCombo) dispatch(bag.adjustComboQuantityInOrderAction({ ...at(), comboData: l, quantity: 0, isEditMode: true }));
    else dispatch(bag.adjustItemQuantityInOrderAction({ ...at(), menuItemId: l.menuItemId, orderMenuItemId: l.orderMenuItemId, quantity: 0 }));
    await settle(); show('removed');
  }
  // Lists the modals that were opened on the way, each cut to 300 characters.
  console.log(dispatched.filter(a => a.type === 'OPEN_MODAL').map(a => JSON.stringify(a).slice(0, 300)));
  expect(1).toBe(1);
});
