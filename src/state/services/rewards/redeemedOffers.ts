import { PlainLocalStorage } from '#/foundation/constants';
import { getEncryptedStoredData, setDataLocallyEncrypted } from '#/foundation/localStorage';
import { loadRedeemedOffersAction, type RedeemedOffer } from '#/state/actions/rewards/redeemedOffer';
import { watchSignOut } from '#/state/services/api/identities';
import { getDispatch } from '#/state/storeRef';

let lastWrite = Promise.resolve();

/** Keeps activated offers over a restart, one write after the other so that the last one counts. */
export function keepRedeemedOffers(offers: readonly RedeemedOffer[]): Promise<void> {
  const hasLeft = watchSignOut();
  const json = JSON.stringify(offers);
  lastWrite = lastWrite.then(() =>
    hasLeft() ? undefined : setDataLocallyEncrypted(PlainLocalStorage.REDEEMED_OFFERS, json),
  );
  return lastWrite;
}

/**
 * Takes up the activated offers that the phone keeps. Where it can't read any, or others are being written, the customer goes
 * on with those in use.
 */
export async function reloadRedeemedOffers(): Promise<void> {
  const hasLeft = watchSignOut();
  const write = lastWrite;
  await write;
  const kept = await getEncryptedStoredData<readonly RedeemedOffer[]>(PlainLocalStorage.REDEEMED_OFFERS).catch(
    () => undefined,
  );
  if (kept && write === lastWrite && !hasLeft()) getDispatch()(loadRedeemedOffersAction(kept));
}
