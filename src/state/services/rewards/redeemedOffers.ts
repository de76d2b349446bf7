// The offers that a customer has activated for a store. Their points are spent, and only this phone has their barcodes. So they
// are kept a second time, under the customer's own key, which a sign-out leaves alone.

import { PlainLocalStorage, SecureLocalStorage } from '#/foundation/constants';
import {
  getEncryptedStoredData,
  getSensitiveItem,
  setDataLocallyEncrypted,
  setPlainItem,
} from '#/foundation/localStorage';
import { loadRedeemedOffersAction, type RedeemedOffer } from '#/state/actions/rewards/redeemedOffer';
import { watchSignOut } from '#/state/services/api/identities';
import { keyOf } from '#/state/services/unanswered';
import { getDispatch, getStoreState } from '#/state/storeRef';

type Offers = readonly RedeemedOffer[];

const { REDEEMED_OFFERS } = PlainLocalStorage;

/** After a start without a network only the phone knows its customer. */
async function findOwnKey() {
  const credentials = await getSensitiveItem(SecureLocalStorage.CREDENTIALS, undefined, false);
  return credentials?.customerId && keyOf(REDEEMED_OFFERS, credentials.customerId);
}

/** Whether the phone took it. */
let lastWrite = Promise.resolve(true);

/** Keeps activated offers over a restart, one write after the other so that the last one counts. */
export function keepRedeemedOffers(offers: Offers): Promise<boolean> {
  // An answer from before a sign-out finds no offers in the store, and must not take away those that wait. They are read once the
  // customer is back and the session has begun.
  if (offers.length === 0 && !getStoreState()?.session.authorized) return lastWrite;
  const hasLeft = watchSignOut();
  const findingKey = findOwnKey();
  const json = JSON.stringify(offers);
  lastWrite = lastWrite.then(async () => {
    // First what a sign-out clears: written after it, this would be the next customer's.
    const isKept = hasLeft() || (await setDataLocallyEncrypted(REDEEMED_OFFERS, json));
    const ownKey = await findingKey;
    if (ownKey) await setDataLocallyEncrypted(ownKey, json);
    return isKept;
  });
  return lastWrite;
}

/** Whoever closes their account won't come back for them. */
export function forgetRedeemedOffers() {
  const ownKey = keyOf(REDEEMED_OFFERS);
  lastWrite = lastWrite
    .then(() => setPlainItem(ownKey, null))
    .then(
      () => true,
      () => true,
    );
}

const read = (key: string) => getEncryptedStoredData<Offers>(key).catch(() => undefined);

/** What the phone keeps for the customer, also from before they signed out. */
export async function recallRedeemedOffers(): Promise<Offers | undefined> {
  const kept = await read(REDEEMED_OFFERS);
  if (kept) return kept;
  const ownKey = await findOwnKey();
  return ownKey ? read(ownKey) : undefined;
}

/**
 * Takes up the activated offers that the phone keeps. Where it can't read any, or didn't take the last ones, or others are being
 * written, the customer goes on with those in use.
 */
export async function reloadRedeemedOffers(): Promise<void> {
  const hasLeft = watchSignOut();
  const write = lastWrite;
  const isKept = await write;
  const kept = await recallRedeemedOffers();
  if (kept && isKept && write === lastWrite && !hasLeft()) getDispatch()(loadRedeemedOffersAction(kept));
}
