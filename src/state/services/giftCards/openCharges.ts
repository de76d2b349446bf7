// Charges whose outcome nobody has told yet. They outlive the app: who closes it while a bank is at work pays once all the same.

import { PlainLocalStorage } from '#/foundation/constants';
import { getPlainItem, setPlainItem } from '#/foundation/localStorage';
import { getStoreState } from '#/state/storeRef';

type KeptCharge = {
  cents: number;
  /** What charges before it have left at the server. */
  known: readonly string[];
};

export type OpenCharge = KeptCharge & {
  /** By a clock that nobody can set. It begins anew with the app, and so does the time that a charge may take. */
  sentAt: number;
};

type KeptCharges = Readonly<Record<string, KeptCharge>>;

const { OPEN_CHARGES } = PlainLocalStorage;
const sendingTimes = new Map<string, number>();

const readAll = async (): Promise<KeptCharges> => (await getPlainItem<KeptCharges>(OPEN_CHARGES)) ?? {};
/** The next customer on this phone has nothing to do with it. */
const ownName = (name: string) => `${getStoreState()?.session.credentials.customerId}-${name}`;

export async function recallCharge(name: string): Promise<OpenCharge | undefined> {
  const kept = (await readAll())[ownName(name)];
  if (!kept) return undefined;
  const sentAt = sendingTimes.get(ownName(name)) ?? performance.now();
  sendingTimes.set(ownName(name), sentAt);
  return { ...kept, sentAt };
}

export async function rememberCharge(name: string, charge: KeptCharge): Promise<OpenCharge> {
  await setPlainItem(OPEN_CHARGES, { ...(await readAll()), [ownName(name)]: charge });
  const sentAt = performance.now();
  sendingTimes.set(ownName(name), sentAt);
  return { ...charge, sentAt };
}

export async function forgetCharge(name: string) {
  const { [ownName(name)]: _, ...others } = await readAll();
  await setPlainItem(OPEN_CHARGES, others);
}
