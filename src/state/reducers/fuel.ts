/*
 * Holds fuel offers, both parts of which may be absent. It starts without any, and logout returns
 * it to that empty state.
 */
import type { AppAction } from '../actions';
import { LOGOUT_SUCCESS } from '../actions/logout';
import type { BonusOffer, RewardStoreOffers } from '../actions/rewardOffer';

type FuelRewards = { bonusOffers?: readonly BonusOffer[]; rewardStoreOffers?: RewardStoreOffers };

type FuelState = { fuelRewards?: FuelRewards };

const initialState: FuelState = {};

export function fuelReducer(state = initialState, action: AppAction): FuelState {
  return action.type === LOGOUT_SUCCESS ? initialState : state;
}
