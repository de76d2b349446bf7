import { useEffect, useLayoutEffect, useState } from 'react';
import { isSameWay, listPayWays, type OwnPayWay, type PayWayGroup, type PayWayId } from '#/common/cards/payWays';
import { canAddGiftCard, isInAppPaymentCreditCardEnabled } from '#/foundation/commonUtils';
import { PaymentType } from '#/foundation/constants';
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

const screen = { app_screen_view: EDIT_DEFAULT_PAYMENT_SCREEN } as const;

/** Nothing until the phone has answered. */
function useGooglePay() {
  const [hasGooglePay, setHasGooglePay] = useState(phone.os === 'android' ? undefined : false);
  useEffect(() => {
    if (phone.os === 'android') canMakeGooglePayments().then(setHasGooglePay, () => setHasGooglePay(false));
  }, []);
  return hasGooglePay;
}

const { GIFT_CARD, INAPP_CREDIT_CARD } = PaymentType;

function trackChoice({ paymentType }: PayWayId, isOn: boolean) {
  if (paymentType !== INAPP_CREDIT_CARD) return;
  trackToggleListOption({
    ...screen,
    component_container_label: 'credit card',
    component_label: 'default payment method',
    component_value: isOn ? 'on' : 'off',
  });
}

/** Only a card that is still good can be the default. */
const withGoodWays = (group: PayWayGroup): PayWayGroup => ({
  ...group,
  ways: group.ways.filter(({ isExpired }) => !isExpired),
});

/** The ways to pay, and the one that the customer wants from now on. */
export function useDefaultPayment() {
  const dispatch = useAppDispatch();
  const preferences = useAppSelector(state => state.session.preferences);
  const { paymentMethodResponse, isLoading, isSaving, error } = useAppSelector(state => state.paymentMethods);
  const hasGooglePay = useGooglePay();
  /** Untouched until the first tap; then a way, or none. */
  const [choice, setChoice] = useState<{ way?: PayWayId }>();

  const load = () => dispatch(getPaymentMethodsAction());
  // Before the first drawing: an answer from elsewhere may be older than the customer's cards.
  useLayoutEffect(() => {
    dispatch(resetDefaultPaymentTypeAction());
    dispatch(getPaymentMethodsAction());
  }, [dispatch]);

  const methods = paymentMethodResponse?.paymentMethods;
  const means = {
    hasWallet: phone.os === 'ios' || hasGooglePay === true,
    hasInAppCards: isInAppPaymentCreditCardEnabled(preferences),
  };
  const groups = methods ? listPayWays(methods, means).map(withGoodWays) : [];
  const ways = groups.flatMap(group => group.ways);
  const stored = ways.findLast(({ isDefault }) => isDefault);
  const isNoneChosen = choice && !choice.way;
  // What was chosen may have gone on another phone.
  const chosen = isNoneChosen ? undefined : (ways.find(way => isSameWay(way, choice?.way)) ?? stored);
  const isUnchanged = isSameWay(chosen, stored);

  function choose(way: OwnPayWay) {
    const isOn = !isSameWay(way, chosen);
    trackChoice(way, isOn);
    setChoice({ way: isOn ? way : undefined });
  }

  /** The id of the kind that isn't chosen is `other`. */
  const getAction = ({ paymentType, cardId }: PayWayId, other: -1 | null) =>
    addDefaultPaymentTypeAction(
      paymentType,
      paymentType === GIFT_CARD ? Number(cardId) : other,
      paymentType === INAPP_CREDIT_CARD ? Number(cardId) : other,
    );

  function save() {
    dispatch(chosen ? getAction(chosen, null) : addDefaultPaymentTypeAction());
    trackSaveCreditCard(screen);
    const payment_method = chosen ? 'gift card' : '';
    trackEditDefaultPaymentMethod({ ...screen, action: 'save default payment method', payment_method });
  }

  /** For the dialog. Of a card the gateway hears from there that there is none of the other kind. */
  const getSaveAction = () =>
    chosen ? getAction(chosen, chosen.cardId === undefined ? null : -1) : addDefaultPaymentTypeAction();

  const hasFailed = !methods && !isLoading && error !== null;
  return {
    groups,
    chosen,
    isUnchanged,
    isSaving,
    isAwaited: !hasFailed && (!methods || hasGooglePay === undefined),
    failure: hasFailed && error,
    hasNone: !!methods && !methods.giftCard?.length && !methods.creditCards?.length && ways.length === 0,
    canAddGiftCard: canAddGiftCard(preferences, methods?.giftCard?.length ?? 0),
    load,
    choose,
    save,
    getSaveAction,
  };
}
