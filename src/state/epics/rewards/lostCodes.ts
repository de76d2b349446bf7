import { catchError, concatMap, EMPTY, filter, map, merge, retry, takeUntil } from 'rxjs';
import {
  LOAD_REDEEMED_REWARDS,
  REWARD_IN_STORE_REDEMPTION_SUCCESS,
  type RedeemedOffer,
  setRedemptionCodesAction,
} from '#/state/actions/rewards/redeemedOffer';
import { LOGOUT_SUCCESS } from '#/state/actions/session/logout';
import type { Epic } from '#/state/epics/runner';
import { isScannable } from '#/state/reducers/rewards/redeemedOffers';
import type { rewardInStoreRedemption } from '#/state/services/rewards/redemption';

const lacksCodes = (offer: RedeemedOffer) =>
  offer.isSynced === true && !offer.barcode && !offer.couponCode && isScannable(offer);

/**
 * Some offers have no barcode but the one that the gateway's answer brings. Where that was lost, a bonus offer can be asked for
 * once more. Any other would be paid for again.
 */
export const createFindLostCodesEpic =
  (redeem: typeof rewardInStoreRedemption): Epic =>
  (on, getState) => {
    const find = (offer: RedeemedOffer) =>
      redeem(offer).pipe(
        retry({ count: 3, delay: 5000 }),
        filter(({ barcode, couponCode }) => Boolean(barcode || couponCode)),
        map(({ barcode, couponCode }) => setRedemptionCodesAction(offer, { barcode, couponCode })),
        catchError(() => EMPTY),
        takeUntil(on(LOGOUT_SUCCESS)),
      );
    return merge(on(REWARD_IN_STORE_REDEMPTION_SUCCESS), on(LOAD_REDEEMED_REWARDS)).pipe(
      concatMap(() =>
        merge(
          ...getState()
            .redeemedRewards.activeRedeemedOffers.filter(offer => offer.isBonusOffer && lacksCodes(offer))
            .map(find),
        ),
      ),
    );
  };
