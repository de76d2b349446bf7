import { useEffect, useLayoutEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { BackButton } from '../../common/BackButton';
import { FailedFace } from '../../common/FailedFace';
import { PageArea } from '../../common/PageArea';
import { PageFooter } from '../../common/PageFooter';
import { ToolbarTitle } from '../../common/ToolbarTitle';
import { useScreenBack } from '../../common/useScreenBack';
import { useStable } from '../../common/useStable';
import { AddPhysicalGiftCardFlow, MODAL_DISPLAY_MODE, ProfileSaveWarning } from '../../foundation/constants';
import { flex1 } from '../../foundation/layout';
import { gap, sideMargin } from '../../foundation/scale';
import { phone } from '../../platform/phone';
import type { ScreenOptions, ScreenProps } from '../../router/types';
import { addGiftCardFromAction } from '../../state/actions/addGiftCard';
import { noAction } from '../../state/actions/common';
import { openModalAction } from '../../state/actions/modal';
import {
  addDefaultPaymentTypeAction,
  getPaymentMethodsAction,
  resetDefaultPaymentTypeAction,
} from '../../state/actions/paymentMethod';
import {
  trackAddGiftCard,
  trackEditDefaultPaymentMethod,
  trackSaveCreditCard,
  trackToggleListOption,
} from '../../state/analytics/payment';
import { EDIT_DEFAULT_PAYMENT_SCREEN, EventHeaderTags } from '../../state/analytics/vocabulary';
import { useAppDispatch, useAppSelector } from '../../state/hooks';
import { canMakeGooglePayments } from '../../state/services/mobilePayRequests';
import { NoWays } from './NoWays';
import { WayGroupCard } from './WayGroupCard';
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

/** What fuel and mobile orders are paid with unless the customer says otherwise. */
export function EditDefaultPaymentScreen({ navigation }: ScreenProps) {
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

  /** Of a card the gateway hears here that there is none of the other kind. */
  function saveFromDialog() {
    if (!chosen) return addDefaultPaymentTypeAction();
    const { paymentMethodId, giftCardID, userPaymentSourceId, look } = chosen;
    const other = look === 'wallet' ? null : -1;
    return addDefaultPaymentTypeAction(paymentMethodId, giftCardID ?? other, userPaymentSourceId ?? other);
  }

  const openSaveWarning = useStable(() => {
    if (isUnchanged) return navigation.goBack();
    // It is being saved already, and leaves with the answer.
    if (isLoading) return;
    dispatch(
      openModalAction('SAVE_WARNING_MODAL', {
        title: ProfileSaveWarning.TITLE,
        content: ProfileSaveWarning.CONTENT,
        displayMode: MODAL_DISPLAY_MODE.HORIZONTAL,
        saveAction: saveFromDialog(),
        dismissAction: noAction(),
      }),
    );
  });
  useScreenBack(navigation, openSaveWarning);
  const { setParams } = navigation;
  useEffect(() => {
    setParams({ openSaveWarning });
  }, [setParams, openSaveWarning]);

  function addGiftCard() {
    trackAddGiftCard({ ...screen, component_label: 'add a gift card', component_type: EventHeaderTags.LIST_OPTION });
    navigation.navigate({ routeName: 'AddGiftCard', key: 'AddGiftCard' });
    dispatch(addGiftCardFromAction(AddPhysicalGiftCardFlow.EDIT_DEFAULT_PAYMENT_SCREEN));
  }

  const hasFailed = !methods && !isLoading && error !== null;
  const hasNone = !!methods && !methods.giftCard?.length && !methods.creditCards?.length && ways.length === 0;
  return (
    <View style={flex1}>
      <PageArea
        isLoading={!hasFailed && (!methods || hasGooglePay === undefined)}
        face={
          (hasFailed && <FailedFace title="We couldn’t load your ways to pay" error={error} onRetry={load} />) ||
          (hasNone && <NoWays navigation={navigation} />)
        }
      >
        <ScrollView contentContainerStyle={styles.list}>
          {groups.map(group => (
            <WayGroupCard
              key={group.kind}
              group={group}
              chosenKey={chosenKey}
              onChoose={choose}
              onAddGiftCard={addGiftCard}
            />
          ))}
        </ScrollView>
        <PageFooter
          main={{ text: 'Save', onPress: save, testID: 'save_bttn' }}
          whyOff={isUnchanged && 'Choose another way to pay to save it.'}
        />
      </PageArea>
    </View>
  );
}

EditDefaultPaymentScreen.navigationOptions = ({ navigation }: ScreenProps): ScreenOptions => ({
  headerLeft: (
    <BackButton
      appScreenName={EDIT_DEFAULT_PAYMENT_SCREEN}
      onPress={navigation.getParam('openSaveWarning', () => navigation.goBack())}
    />
  ),
  headerTitle: <ToolbarTitle>Edit Default Payment</ToolbarTitle>,
});

const styles = StyleSheet.create({
  list: { gap, paddingHorizontal: sideMargin, paddingVertical: 20 },
});
