// What was sent and isn't answered yet: what, by whom, when. It outlives the app, so that who closes it meanwhile neither pays
// nor spends twice. One wish a name: `rememberSent('order', { orderId: 7 })`, `recallSent<{ orderId: number }>('order')`.

import { PlainLocalStorage } from '#/foundation/constants';
import { getPlainItem, setPlainItem } from '#/foundation/localStorage';
import { getStoreState } from '#/state/storeRef';

/** The next customer on this phone has nothing to do with it. */
export const keyOf = (name: string) =>
  `${PlainLocalStorage.UNANSWERED}-${getStoreState()?.session.credentials.customerId}-${name}`;

/** A phone that can't keep it sends it all the same. */
export const rememberSent = (name: string, what: object): Promise<void> =>
  setPlainItem(keyOf(name), { ...what, sentAt: Date.now() }).catch(() => {});

export const recallSent = <What extends object>(name: string): Promise<(What & { sentAt: number }) | null> =>
  getPlainItem<What & { sentAt: number }>(keyOf(name)).catch(() => null);

export const forgetSent = (name: string): Promise<void> => setPlainItem(keyOf(name), null).catch(() => {});
