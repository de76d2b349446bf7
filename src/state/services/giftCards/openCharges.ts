// Charges whose outcome nobody has told yet. They outlive the app: who closes it while a bank is at work pays once all the same.

import { PlainLocalStorage } from '#/foundation/constants';
import { getPlainItem, setPlainItem } from '#/foundation/localStorage';
import { getStoreState } from '#/state/storeRef';

export type OpenCharge = {
  sentAt: number;
  cents: number;
  /** What charges before it have left at the server. */
  known: readonly string[];
};

type OpenCharges = Readonly<Record<string, OpenCharge>>;

const { OPEN_CHARGES } = PlainLocalStorage;

const readAll = async (): Promise<OpenCharges> => (await getPlainItem<OpenCharges>(OPEN_CHARGES)) ?? {};
/** The next customer on this phone has nothing to do with it. */
const ownName = (name: string) => `${getStoreState()?.session.credentials.customerId}-${name}`;

export const recallCharge = async (name: string): Promise<OpenCharge | undefined> => (await readAll())[ownName(name)];

export const rememberCharge = async (name: string, charge: OpenCharge) =>
  setPlainItem(OPEN_CHARGES, { ...(await readAll()), [ownName(name)]: charge });

export async function forgetCharge(name: string) {
  const { [ownName(name)]: _, ...others } = await readAll();
  await setPlainItem(OPEN_CHARGES, others);
}
