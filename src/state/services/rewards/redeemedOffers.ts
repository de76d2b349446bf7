import { PlainLocalStorage } from '#/foundation/constants';
import { getEncryptedStoredData } from '#/foundation/localStorage';
import { loadRedeemedOffersAction, type RedeemedOffer } from '#/state/actions/rewards/rewards';
import { watchSignOut } from '#/state/services/api/identities';
import { getDispatch } from '#/state/storeRef';

/** Takes up the activated offers that the phone keeps. Where it can't read any, the customer goes on with those in use. */
export async function reloadRedeemedOffers(): Promise<void> {
  const hasLeft = watchSignOut();
  const kept = await getEncryptedStoredData<readonly RedeemedOffer[]>(PlainLocalStorage.REDEEMED_OFFERS).catch(
    () => undefined,
  );
  if (kept && !hasLeft()) getDispatch()(loadRedeemedOffersAction(kept));
}
