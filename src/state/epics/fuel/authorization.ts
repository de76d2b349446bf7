// Switches a pump on, for the order that the customer saw when pressing. A request whose answer is lost is never sent again:
// the pump may be on.

import {
  catchError,
  concat,
  defer,
  EMPTY,
  forkJoin,
  map,
  mergeMap,
  type Observable,
  of,
  switchMap,
  tap,
  timeout,
} from 'rxjs';
import { ApiTimeout, PaymentMethodsType } from '#/foundation/constants';
import { dialogError, validateErrorWrapper } from '#/foundation/errors';
import { navigateAction, to } from '#/router/actions';
import type { ActionOf, AppAction } from '#/state/actions';
import { unseen } from '#/state/actions/app/common';
import type { CurrentFuelOrder } from '#/state/actions/fuel/fuel';
import {
  AUTHORIZE_FUEL_PAYMENT,
  authorizeFuelPaymentFailureAction,
  authorizeFuelPaymentSuccessAction,
} from '#/state/actions/fuel/fuelPayment';
import { trackPumpErrorModalView } from '#/state/analytics/fuel';
import { epicFailureActionErrorHandler } from '#/state/epics/failure';
import { oneAtATime } from '#/state/epics/oneAtATime';
import { type ApplePaySheet, tellSheet } from '#/state/epics/pay/applePaySheet';
import { reloadFuelWays } from '#/state/epics/pay/payWays';
import type { Epic } from '#/state/epics/runner';
import { followWhenBack } from '#/state/epics/whileAway';
import { mayBeDone } from '#/state/services/api/lostAnswers';
import type { getCurrentPosition } from '#/state/services/app/location';
import type * as services from '#/state/services/fuel/fuel';
import { forgetPump, rememberPump } from '#/state/services/fuel/openPump';
import { getDispatch } from '#/state/storeRef';
import { recordActivation, recordUnlocated } from './activationRecord';
import { uncertainError } from './openPump';

type Authorization = ActionOf<typeof AUTHORIZE_FUEL_PAYMENT>;

/** A phone looks for itself for half a minute at most, and under a station's roof it may need that. */
const PATIENCE_MS = 31_000;

const unlocatedError = ({ pumpNumber }: CurrentFuelOrder) =>
  dialogError(
    `Pump ${pumpNumber} Is Off`,
    'We couldn’t find out where you are, so nothing was sent and nothing is charged. Please see that your phone’s location is on, and try again.',
  );

const isApplePay = ({ selectedPaymentMethod }: CurrentFuelOrder) =>
  selectedPaymentMethod?.paymentMethodId === PaymentMethodsType.APPLE_PAY;

export const createAuthorizeFuelPaymentEpic =
  (
    getPosition: typeof getCurrentPosition,
    authorize: typeof services.authorizeFuelPayment,
    getPaymentMethods: typeof services.getFuelPaymentMethods,
    applePay: ApplePaySheet,
  ): Epic =>
  (on, getState) => {
    /**
     * "Fill Up" is sent without an amount, and the pump stops at the store's limit of that moment. The customer has seen the
     * limit as it was when the page loaded. So it is asked for again: where it has changed or can't be had, the amount on the
     * screen goes out in its place.
     */
    const findMaxFillup = ({ selectedFuelStore, fuelingDollarAmount }: CurrentFuelOrder) => {
      const known = getState().fuel.fuelProperties?.maxFillup;
      if (fuelingDollarAmount !== known) return of(known);
      return getPaymentMethods(selectedFuelStore?.storeId, ApiTimeout.FIVE_SECONDS).pipe(
        map(({ fuelProperties }) => fuelProperties?.maxFillup ?? undefined),
        catchError(() => of(undefined)),
      );
    };

    const findPhone = (order: CurrentFuelOrder) =>
      getPosition(!getState().deviceSettings.isLocationServicesEnabled).pipe(
        timeout(PATIENCE_MS),
        map(position => position?.coords),
        catchError(error => {
          recordUnlocated(error, order, getState());
          throw unlocatedError(order);
        }),
      );

    const send = ({ fuelOrder, mobilePayData }: Authorization) =>
      forkJoin([findPhone(fuelOrder), findMaxFillup(fuelOrder)]).pipe(
        switchMap(([place, maxFillup]) =>
          defer(() => rememberPump(fuelOrder.pumpNumber)).pipe(
            switchMap(() => authorize(fuelOrder, { mobilePayData, maxFillup }, place)),
            catchError(failure => {
              const record = validateErrorWrapper(failure);
              trackPumpErrorModalView(record);
              if (mayBeDone(record)) throw uncertainError(fuelOrder.pumpNumber);
              forgetPump();
              throw record;
            }),
          ),
        ),
      );

    const succeed = (answer: services.FuelAuthorization, order: CurrentFuelOrder): Observable<AppAction> =>
      concat(
        of(authorizeFuelPaymentSuccessAction(order), navigateAction(to('FuelPumpActivatedSuccess'))),
        // Last, so that a failure in the analytics keeps nobody from the page that says the pump is on.
        defer(() => {
          recordActivation(answer, order, getState());
          return EMPTY;
        }),
      );

    return oneAtATime(on, AUTHORIZE_FUEL_PAYMENT, authorization =>
      send(authorization).pipe(
        tellSheet(applePay, isApplePay(authorization.fuelOrder)),
        mergeMap(answer => succeed(answer, authorization.fuelOrder)),
        followWhenBack(on, getState),
        tap({ complete: forgetPump }),
        catchError(error =>
          epicFailureActionErrorHandler(error, authorizeFuelPaymentFailureAction, {
            isAwaited: true,
            // Only at "OK". Closing the app fails the request as well, and then its next start has to tell of the pump.
            confirmAction: () => {
              forgetPump();
              // The pump may be on and the money held all the same, so the balances are loaded anew.
              getDispatch()(unseen({ ...reloadFuelWays(getState()), isAmountKept: true }));
            },
          }).pipe(followWhenBack(on, getState)),
        ),
      ),
    );
  };
