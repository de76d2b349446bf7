// Switches a pump on. It is done once, and only for what the customer saw when pressing: nothing here tries again.

import { catchError, concat, defer, EMPTY, forkJoin, map, mergeMap, type Observable, of, switchMap, tap } from 'rxjs';
import { getPaymentType, getStoreAddress } from '#/foundation/commonUtils';
import { ApiTimeout, PaymentMethodsType } from '#/foundation/constants';
import { type ApiError, ErrorDisplayType, unreadableReply, validateErrorWrapper } from '#/foundation/errors';
import type { Wallets } from '#/platform/wallets';
import { navigateAction } from '#/router/actions';
import type { ActionOf, AppAction } from '#/state/actions';
import { type CurrentFuelOrder, findClaimedFuelOffer } from '#/state/actions/fuel/fuel';
import {
  AUTHORIZE_FUEL_PAYMENT,
  authorizeFuelPaymentFailureAction,
  authorizeFuelPaymentSuccessAction,
} from '#/state/actions/fuel/fuelPayment';
import { isBonusOffer } from '#/state/actions/rewards/rewardOffer';
import { branchComponentFuelPaymentConfirmation } from '#/state/analytics/attributionEvents';
import { fuelActivationStepFailed, trackFuelActivationCompleted } from '#/state/analytics/customerDataFuel';
import {
  type FuelPayment,
  trackComponentFuelPaymentConfirmation,
  trackPumpErrorModalView,
} from '#/state/analytics/fuel';
import {
  BONUS_REWARDS,
  EARNED_REWARDS,
  FUEL_CONFIRMATION_DETAIL_SCREEN,
  FUEL_PUMP_ACTIVATED_NJ_SCREEN,
  FUEL_PUMP_ACTIVATED_SCREEN,
} from '#/state/analytics/vocabulary';
import { oneAtATime } from '#/state/epics/bag/bagChange';
import { epicFailureActionErrorHandler } from '#/state/epics/failure';
import type { Epic } from '#/state/epics/runner';
import { followWhenBack } from '#/state/epics/whileAway';
import type { getCurrentPosition } from '#/state/services/app/location';
import type * as services from '#/state/services/fuel/fuel';
import type { RootState } from '#/state/storeRef';

type Authorization = ActionOf<typeof AUTHORIZE_FUEL_PAYMENT>;

const told = (title: string, messageDescription: string): ApiError => ({
  displayType: ErrorDisplayType.CUSTOM_DIALOG,
  title,
  messageDescription,
  description: messageDescription,
});

const uncertainError = ({ pumpNumber }: CurrentFuelOrder) =>
  told(`Is Pump ${pumpNumber} On?`, `We don’t know whether pump ${pumpNumber} is on. Look at it before you try again.`);
const unlocatedError = ({ pumpNumber }: CurrentFuelOrder) =>
  told(
    `Pump ${pumpNumber} Is Off`,
    'We couldn’t find out where you are, so nothing was sent and nothing is charged. Please try again.',
  );

/** Codes of the app's own, for an answer that never came or said nothing, and of servers that broke down over it. */
const isUncertain = ({ error }: ApiError) => /^(Error-|ME000|SE5)/.test(error ?? '');

function describe({ selectedFuelStore, pumpNumber, selectedPaymentMethod }: CurrentFuelOrder, { fuel }: RootState) {
  const offer = findClaimedFuelOffer(fuel.fuelRewards);
  return {
    offer,
    promotion: offer?.title ?? '',
    storeNumber: selectedFuelStore?.storeNumber ?? undefined,
    storeLocation: getStoreAddress(selectedFuelStore?.address),
    pumpNumber,
    paymentMethod: getPaymentType(selectedPaymentMethod?.paymentMethodId),
  };
}

function recordActivation(transactionId: string | number, order: CurrentFuelOrder, state: RootState) {
  const { offer, ...activation } = describe(order, state);
  const payment: FuelPayment = {
    app_screen_view: FUEL_CONFIRMATION_DETAIL_SCREEN,
    store_number: activation.storeNumber,
    store_location: activation.storeLocation,
    pump_number: activation.pumpNumber,
    payment_method: activation.paymentMethod,
    fuel_amount: order.fuelingDollarAmount,
    ...(offer && {
      reward_name: offer.title ?? '',
      reward_type: isBonusOffer(offer) ? BONUS_REWARDS : EARNED_REWARDS,
    }),
  };
  trackComponentFuelPaymentConfirmation(payment);
  branchComponentFuelPaymentConfirmation({ transactionId }, payment);
  const isNewJersey = order.selectedFuelStore?.isNewJersey;
  const screen = isNewJersey ? FUEL_PUMP_ACTIVATED_NJ_SCREEN : FUEL_PUMP_ACTIVATED_SCREEN;
  trackFuelActivationCompleted(screen, { ...activation, transactionId });
}

function recordUnlocated(error: unknown, order: CurrentFuelOrder, state: RootState) {
  const { offer: _, ...activation } = describe(order, state);
  fuelActivationStepFailed(
    FUEL_CONFIRMATION_DETAIL_SCREEN,
    'fuel store detail',
    activation,
    validateErrorWrapper(error),
  );
}

type ApplePay = Pick<Wallets['applePay'], 'SUCCESS' | 'FAILURE' | 'setPaymentStatus'>;

/** The phone's sheet waits for the outcome, and shows it. */
const tellSheet = <Told>({ SUCCESS, FAILURE, setPaymentStatus }: ApplePay, order: CurrentFuelOrder) => {
  const isApplePay = order.selectedPaymentMethod?.paymentMethodId === PaymentMethodsType.APPLE_PAY;
  const tell = (status: number) => isApplePay && setPaymentStatus(status);
  return tap<Told>({ next: () => tell(SUCCESS), error: () => tell(FAILURE) });
};

export const createAuthorizeFuelPaymentEpic =
  (
    getPosition: typeof getCurrentPosition,
    authorize: typeof services.authorizeFuelPayment,
    getPaymentMethods: typeof services.getFuelPaymentMethods,
    applePay: ApplePay,
  ): Epic =>
  (on, getState) => {
    /**
     * Without a limit the pump gives as much as its station allows. That may have become more than the customer has seen, so
     * it is asked for anew; where nobody answers, the limit is sent.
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
        map(position => position?.coords),
        catchError(error => {
          recordUnlocated(error, order, getState());
          throw unlocatedError(order);
        }),
      );

    const send = ({ fuelOrder, mobilePayData }: Authorization) =>
      forkJoin([findPhone(fuelOrder), findMaxFillup(fuelOrder)]).pipe(
        switchMap(([place, maxFillup]) =>
          authorize(fuelOrder, { mobilePayData, maxFillup }, place).pipe(
            map(({ transactionId }) => {
              if (!transactionId) throw unreadableReply;
              return transactionId;
            }),
            catchError(failure => {
              const record = validateErrorWrapper(failure);
              trackPumpErrorModalView(record);
              throw isUncertain(record) ? uncertainError(fuelOrder) : record;
            }),
          ),
        ),
      );

    const succeed = (transactionId: string | number, order: CurrentFuelOrder): Observable<AppAction> =>
      concat(
        of(
          authorizeFuelPaymentSuccessAction(),
          navigateAction({ routeName: 'FuelPumpActivatedSuccess', key: 'FuelPumpActivatedSuccess' }),
        ),
        // The customer comes first: a record that fails must not hold them in front of a pump that is on.
        defer(() => {
          recordActivation(transactionId, order, getState());
          return EMPTY;
        }),
      );

    return oneAtATime(on, AUTHORIZE_FUEL_PAYMENT, authorization =>
      send(authorization).pipe(
        tellSheet(applePay, authorization.fuelOrder),
        mergeMap(transactionId => succeed(transactionId, authorization.fuelOrder)),
        catchError(error =>
          epicFailureActionErrorHandler(error, authorizeFuelPaymentFailureAction, {
            isAwaited: true,
            hasBanner: false,
          }),
        ),
        followWhenBack(on, getState),
      ),
    );
  };
