import type { AppAction } from '#/state/actions';
import {
  type FuelTransactionDetail,
  LOAD_FUEL_TRANSACTION_DETAILS,
  LOAD_FUEL_TRANSACTION_DETAILS_FAILURE,
  LOAD_FUEL_TRANSACTION_DETAILS_SUCCESS,
} from '#/state/actions/fuel/fuelTransactionDetail';
import { LOGOUT_SUCCESS } from '#/state/actions/session/logout';
import { type Attempt, failed, idle, underWay } from '#/state/reducers/attempt';

type FuelTransactionDetailsState = Attempt & FuelTransactionDetail;

const initialState: FuelTransactionDetailsState = {
  ...underWay,
  transactionId: '',
  orderId: '',
  transactionDate: '',
  store: {},
  payment: {},
  itemDetail: {},
};

/** One receipt at a time. The one before is gone as soon as another is asked for, so that it is never taken for it. */
export function fuelTransactionDetailsReducer(state = initialState, action: AppAction): FuelTransactionDetailsState {
  switch (action.type) {
    case LOAD_FUEL_TRANSACTION_DETAILS:
    case LOGOUT_SUCCESS:
      return initialState;
    case LOAD_FUEL_TRANSACTION_DETAILS_SUCCESS:
      return { ...action.response, ...idle };
    case LOAD_FUEL_TRANSACTION_DETAILS_FAILURE:
      return { ...initialState, ...failed(action.error) };
    default:
      return state;
  }
}
