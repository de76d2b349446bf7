import { ScreenName } from '#/foundation/constants';
import type { Navigation } from '#/router/types';
import { toMyCards } from '#/state/actions/rewards/ways';

const { CHECKOUT, FUEL, PAYMENT_METHOD } = ScreenName;

/** Where the customer set out; an empty text when nobody said. */
export const getOrigin = (navigation: Navigation) => navigation.getParam('from', '');

/** Closes the whole flow, however deep the customer is in it. */
export function leaveFlow({ navigate, dispatch }: Navigation, from: string) {
  switch (from) {
    case PAYMENT_METHOD:
      return navigate({ routeName: 'ManageCards', key: 'ManageCards' });
    case CHECKOUT:
      return navigate({ routeName: 'PickupSchedule', key: 'PickupSchedule' });
    case FUEL:
      return navigate({ routeName: 'FuelRewardsPayment', key: 'FuelRewardsPayment' });
    default:
      return dispatch(toMyCards);
  }
}
