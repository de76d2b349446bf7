/*
 * Gathers the four reducers under their keys in the store, names the action types that mark
 * loading as begun or ended, and adds the same keys to the type of the whole state.
 */
import type { LoadingTable } from '#/state/reducers/app/loadingTable';
import type { SlicesOf } from '#/state/storeRef';
import { redeemedRewardsReducer } from './redeemedRewards';
import { rewardsReducer } from './rewards';
import { transactionDetailsReducer } from './transactionDetails';
import { transactionReducer } from './transactions';

export const rewardsSlices = {
  rewards: rewardsReducer,
  redeemedRewards: redeemedRewardsReducer,
  transactions: transactionReducer,
  transactionDetails: transactionDetailsReducer,
};

export const rewardsLoading: LoadingTable = {
  starts: [
    'SELECT_OFFER',
    'DESELECT_OFFER_FROM_BAG',
    'DESELECT_OFFER_FROM_REVIEW_ORDER',
    'SELECT_OFFER_FROM_FUEL',
    'DESELECT_OFFER_FROM_FUEL',
    'REWARD_IN_STORE_REDEMPTION',
    'ACTIVATE_PUNCH_CARD',
    'GET_SWEEPSTAKES_TRANSACTIONS',
  ],
  ends: [
    'SELECT_OFFER_SUCCESS',
    'SELECT_OFFER_FAILURE ',
    'DESELECT_OFFER_SUCCESS',
    'DESELECT_OFFER_FAILURE ',
    'REWARD_IN_STORE_REDEMPTION_SUCCESS',
    'REWARD_IN_STORE_REDEMPTION_FAILURE ',
    'GET_REWARD_COUPON_STATUS_SUCCESS',
    'GET_REWARD_COUPON_STATUS_FAILURE',
    'ACTIVATE_PUNCH_CARD_SUCCESS',
    'ACTIVATE_PUNCH_CARD_FAILURE',
    'GET_SWEEPSTAKES_TRANSACTIONS_SUCCESS',
    'GET_SWEEPSTAKES_TRANSACTIONS_FAILURE',
  ],
};

/**
 * This merges into the RootState interface of storeRef and leaves nothing at run time. Because the
 * type is taken from rewardsSlices, the two can't drift apart: a slice renamed there is renamed
 * here too.
 */
declare module '#/state/storeRef' {
  interface RootState extends SlicesOf<typeof rewardsSlices> {}
}
