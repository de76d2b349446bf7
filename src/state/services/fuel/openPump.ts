// The pump that is being switched on. It outlives the app: who closes it before the answer comes doesn't know whether it is on.

import { ApiTimeout, FUEL_ACTIVATION_SCREEN_DEFAULT_TIMEOUT, PlainLocalStorage } from '#/foundation/constants';
import { getPlainItem, setPlainItem } from '#/foundation/localStorage';
import { getStoreState } from '#/state/storeRef';

type OpenPump = { customerId: string | undefined; pumpNumber: string; sentAt: number };

const { OPEN_PUMP } = PlainLocalStorage;

/** A pump that nobody uses goes off by itself. */
const IS_OVER = ApiTimeout.THIRTY_SECONDS + FUEL_ACTIVATION_SCREEN_DEFAULT_TIMEOUT;

const getCustomer = () => getStoreState()?.session.credentials.customerId;

/** A phone that can't keep it switches the pump on all the same. */
export const rememberPump = (pumpNumber: string) =>
  setPlainItem(OPEN_PUMP, { customerId: getCustomer(), pumpNumber, sentAt: Date.now() } satisfies OpenPump).catch(
    () => {},
  );

export const forgetPump = () => setPlainItem(OPEN_PUMP, null).catch(() => {});

/** The number of this customer's pump that may be on. It is given out once. */
export async function takeOpenPump(): Promise<string | undefined> {
  const open = await getPlainItem<OpenPump>(OPEN_PUMP).catch(() => null);
  const customer = getCustomer();
  if (!open || !customer || open.customerId !== customer) return undefined;
  await forgetPump();
  return Date.now() - open.sentAt < IS_OVER ? open.pumpNumber : undefined;
}
