import { catchError, map, switchMap } from 'rxjs';
import { entriesOf } from '#/foundation/sent';
import { backAction } from '#/router/actions';
import {
  GET_STORE_DELIVERY_DETAILS,
  GET_STORE_DETAIL,
  getStoreDeliveryDetailsFailureAction,
  getStoreDeliveryDetailsSuccessAction,
  getStoreDetailFailureAction,
  getStoreDetailSuccessAction,
  parseStoreDetail,
} from '#/state/actions/stores/storeDetails';
import { watchFailure } from '#/state/epics/pageFailure';
import type { Epic } from '#/state/epics/runner';
import type { getStoreDeliveryDetails, getStoreDetail } from '#/state/services/stores/storeDetails';

/** Without its store the details screen has nothing to show, so the dialog closes it, if it is still open. */
export const createGetStoreDetailEpic =
  (getDetail: typeof getStoreDetail): Epic =>
  (on, getState) =>
    on(GET_STORE_DETAIL).pipe(
      switchMap(load => {
        const { storeNumber, isLoggedIn } = load;
        const fail = watchFailure(getState, load);
        return getDetail(storeNumber, isLoggedIn).pipe(
          map(sent => getStoreDetailSuccessAction(parseStoreDetail(sent, storeNumber))),
          catchError(error => fail(error, getStoreDetailFailureAction, { confirmAction: backAction('StoreDetail') })),
        );
      }),
    );

export const createGetStoreDeliveryDetailsEpic =
  (getDeliveryDetails: typeof getStoreDeliveryDetails): Epic =>
  (on, getState) =>
    on(GET_STORE_DELIVERY_DETAILS).pipe(
      switchMap(load => {
        const fail = watchFailure(getState, load);
        return getDeliveryDetails(load.storeNumber).pipe(
          map(({ deliveryOptions }) =>
            getStoreDeliveryDetailsSuccessAction({ deliveryOptions: deliveryOptions && entriesOf(deliveryOptions) }),
          ),
          catchError(error => fail(error, getStoreDeliveryDetailsFailureAction)),
        );
      }),
    );
