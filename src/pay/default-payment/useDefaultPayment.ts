import { useEffect, useLayoutEffect, useState } from 'react';
import { phone } from '#/platform/phone';
import {
  addDefaultPaymentTypeAction,
  getPaymentMethodsAction,
  resetDefaultPaymentTypeAction,
} from '#/state/actions/pay/paymentMethod';
import { trackEditDefaultPaymentMethod, trackSaveCreditCard, trackToggleListOption } from '#/state/analytics/payment';
import { EDIT_DEFAULT_PAYMENT_SCREEN } from '#/state/analytics/vocabulary';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { canMakeGooglePayments } from '#/state/services/checkout/mobilePayRequests';
import { listWaysToPay, type WayToPay } from './waysToPay';

const screen = { app_screen_view: EDIT_DEFAULT_PAYMENT_SCREEN } as const;

/** Nothing until the phone has answered. */
function useGooglePay() {
  const [hasGooglePay, setHasGooglePay] = useState(phone.os === 'android' ? undefined : false);
  useEffect(() => {
    if (phone.os === 'android') canMakeGooglePayments().then(setHasGooglePay, () => setHasGooglePay(false));
  }, []);
  return hasGooglePay;
}

function trackChoice(way: WayToPay, isOn: boolean) {
  if (way.userPaymentSourceId === null) return;
  trackToggleListOption({
    ...screen,
    component_container_label: 'credit card',
    component_label: 'default payment method',
    component_value: isOn ? 'on' : 'off',
  });
}

/** The ways to pay, and the one that the customer wants from now on. */
export function useDefaultPayment() {
  const dispatch = useAppDispatch();
  const preferences = useAppSelector(state => state.session.preferences);
  const { paymentMethodResponse, isLoading, error } = useAppSelector(state => state.paymentMethods);
  const hasGooglePay = useGooglePay();
  /** Untouched until the first tap; then a key, or none. */
  const [choice, setChoice] = useState<{ key?: string }>();

  const load = () => dispatch(getPaymentMethodsAction());
  // Before the first drawing: an answer from elsewhere may be older than the customer's cards.
  useLayoutEffect(() => {
    dispatch(resetDefaultPaymentTypeAction());
    dispatch(getPaymentMethodsAction());
  }, [dispatch]);

  const methods = paymentMethodResponse?.paymentMethods;
  const groups = methods ? listWaysToPay(methods, { preferences, hasGooglePay: hasGooglePay === true }) : [];
  const ways = groups.flatMap(group => group.ways);
  const storedKey = ways.findLast(({ isDefault }) => isDefault)?.key;
  const chosenKey = choice ? choice.key : storedKey;
  const chosen = ways.find(({ key }) => key === chosenKey);
  const isUnchanged = chosenKey === storedKey;

  function choose(way: WayToPay) {
    const isOn = way.key !== chosenKey;
    trackChoice(way, isOn);
    setChoice({ key: isOn ? way.key : undefined });
  }

  function save() {
    dispatch(
      chosen
        ? addDefaultPaymentTypeAction(chosen.paymentMethodId, chosen.giftCardID, chosen.userPaymentSourceId)
        : addDefaultPaymentTypeAction(),
    );
    trackSaveCreditCard(screen);
    const payment_method = chosen ? 'gift card' : '';
    trackEditDefaultPaymentMethod({ ...screen, action: 'save default payment method', payment_method });
  }

  /** For the dialog. Of a card the gateway hears from there that there is none of the other kind. */
  function getSaveAction() {
    if (!chosen) return addDefaultPaymentTypeAction();
    const { paymentMethodId, giftCardID, userPaymentSourceId, look } = chosen;
    const other = look === 'wallet' ? null : -1;
    return addDefaultPaymentTypeAction(paymentMethodId, giftCardID ?? other, userPaymentSourceId ?? other);
  }

  const hasFailed = !methods && !isLoading && error !== null;
  return {
    groups,
    chosenKey,
    isUnchanged,
    isLoading,
    isAwaited: !hasFailed && (!methods || hasGooglePay === undefined),
    failure: hasFailed && error,
    hasNone: !!methods && !methods.giftCard?.length && !methods.creditCards?.length && ways.length === 0,
    load,
    choose,
    save,
    getSaveAction,
  };
}
