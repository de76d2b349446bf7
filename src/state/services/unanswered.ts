// Keeps on the phone what was sent and isn't answered yet, with its customer and time, so that whoever closes the app meanwhile
// neither pays nor spends twice. One wish a name: `rememberSent('order', { orderId: 7 })`, `recallSent<{ orderId: number
// }>('order')`.

import { PlainLocalStorage } from '#/foundation/constants';
import { getPlainItem, setPlainItem } from '#/foundation/localStorage';
import { trueNow } from '#/foundation/phoneClock';
import { getStoreState } from '#/state/storeRef';

/** Each customer has keys of their own: the next one on this phone has nothing to do with the wish. */
export const keyOf = (name: string, customerId = getStoreState()?.session.credentials.customerId) =>
  `${PlainLocalStorage.UNANSWERED}-${customerId}-${name}`;

/** Never fails: a wish that the phone can't keep is sent all the same. */
export const rememberSent = (name: string, what: object): Promise<void> =>
  setPlainItem(keyOf(name), { ...what, sentAt: trueNow().ms }).catch(() => {});

export const recallSent = <What extends object>(name: string): Promise<(What & { sentAt: number }) | null> =>
  getPlainItem<What & { sentAt: number }>(keyOf(name)).catch(() => null);

export const forgetSent = (name: string): Promise<void> => setPlainItem(keyOf(name), null).catch(() => {});
