import type { AppAction } from '#/state/actions';
import type { BonusOffer, RewardStoreOffers } from '#/state/actions/rewards/rewardOffer';
import { LOGOUT_SUCCESS } from '#/state/actions/session/logout';

type FuelRewards = { bonusOffers?: readonly BonusOffer[]; rewardStoreOffers?: RewardStoreOffers };

/** What the customer is about to pump. */
type FuelOrder = { selectedFuelStore?: { storeId?: string | number | null } };

type FuelState = { fuelRewards?: FuelRewards; currentFuelOrder?: FuelOrder };

const initialState: FuelState = {};

export function fuelReducer(state = initialState, action: AppAction): FuelState {
  return action.type === LOGOUT_SUCCESS ? initialState : state;
}
