import { distinctUntilChanged, map, merge, skip } from 'rxjs';
import {
  GET_CUSTOMER_ACCOUNT_SUCCESS,
  UPDATE_ACCOUNT_PREFERENCES_SUCCESS,
  UPDATE_CUSTOMER_ACCOUNT_SUCCESS,
} from '#/state/actions/account/customerAccount';
import { reloadRewards } from '#/state/actions/rewards/rewards';
import type { Epic } from '#/state/epics/runner';
import { getBirthdate } from '#/state/reducers/account/customer';

/** The rewards tell whether the offers for adults are open: they follow the customer's choice and birthday. */
export const followAdultChoiceEpic: Epic = (on, getState) =>
  merge(
    on(GET_CUSTOMER_ACCOUNT_SUCCESS),
    on(UPDATE_CUSTOMER_ACCOUNT_SUCCESS),
    on(UPDATE_ACCOUNT_PREFERENCES_SUCCESS),
  ).pipe(
    map(() => [getState().customer.tobaccoloyaltyPreference === true, getBirthdate(getState())].join()),
    distinctUntilChanged(),
    skip(1),
    map(() => reloadRewards),
  );
