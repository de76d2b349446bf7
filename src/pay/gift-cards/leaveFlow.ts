import { ScreenName } from '#/foundation/constants';
import { to } from '#/router/actions';
import type { Navigation } from '#/router/types';
import { toMyCards } from '#/state/actions/rewards/ways';

const { CHECKOUT, FUEL, PAYMENT_METHOD } = ScreenName;

/** Where the customer set out; an empty text when nobody said. */
export const getOrigin = (navigation: Navigation) => navigation.getParam('from', '');

/** Closes the whole flow, however deep the customer is in it. */
export function leaveFlow({ navigate, dispatch }: Navigation, from: string) {
  switch (from) {
    case PAYMENT_METHOD:
      return navigate(to('ManageCards'));
    case CHECKOUT:
      return navigate(to('PickupSchedule'));
    case FUEL:
      return navigate(to('FuelRewardsPayment'));
    default:
      return dispatch(toMyCards);
  }
}
