// Charges whose outcome nobody has told yet: who closes the app while a bank is at work pays once all the same. Unlike all else
// that is unanswered, a charge that the phone can't write down isn't sent, and one that it can't read isn't sent again.

import { getPlainItem, setPlainItem } from '#/foundation/localStorage';
import { keyOf } from '#/state/services/unanswered';

type KeptCharge = {
  cents: number;
  /** What charges before it have left at the server. */
  known: readonly string[];
};

export type OpenCharge = KeptCharge & {
  /** By a clock that nobody can set. It begins anew with the app, and so does the time that a charge may take. */
  sentAt: number;
};

const sendingTimes = new Map<string, number>();

export async function recallCharge(name: string): Promise<OpenCharge | undefined> {
  const key = keyOf(name);
  const kept = await getPlainItem<KeptCharge>(key);
  if (!kept) return undefined;
  const sentAt = sendingTimes.get(key) ?? performance.now();
  sendingTimes.set(key, sentAt);
  return { ...kept, sentAt };
}

export async function rememberCharge(name: string, charge: KeptCharge): Promise<OpenCharge> {
  const key = keyOf(name);
  await setPlainItem(key, charge);
  const sentAt = performance.now();
  sendingTimes.set(key, sentAt);
  return { ...charge, sentAt };
}

export const forgetCharge = (name: string) => setPlainItem(keyOf(name), null);
