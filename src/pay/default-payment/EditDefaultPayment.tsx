/*
 * Lets the customer choose a default way to pay from groups of radios and save it.
 * `useDefaultPayment` supplies the groups, the choice and the state of loading and saving, while
 * the screen turns these into a list, a face for failure or emptiness, and a footer. A change can
 * be saved by the footer's button or on leaving, through `useSaveOnLeaving`; both rely on the same
 * `payment`.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { FailedFace } from '#/common/faces/FailedFace';
import { PageArea } from '#/common/faces/PageArea';
import { PageFooter } from '#/common/faces/PageFooter';
import { LeavingBackButton, useSaveOnLeaving } from '#/common/forms/useSaveOnLeaving';
import { ToolbarTitle } from '#/common/headers/ToolbarTitle';
import { AddPhysicalGiftCardFlow } from '#/foundation/constants';
import { flex1 } from '#/foundation/layout';
import { gap, sideMargin } from '#/foundation/scale';
import { to } from '#/router/actions';
import type { ScreenOptions, ScreenProps } from '#/router/types';
import { addGiftCardFromAction } from '#/state/actions/giftCards/addGiftCard';
import { trackAddGiftCard } from '#/state/analytics/payment';
import { EDIT_DEFAULT_PAYMENT_SCREEN, EventHeaderTags } from '#/state/analytics/vocabulary';
import { useAppDispatch } from '#/state/hooks';
import { NoWays } from './NoWays';
import { useDefaultPayment } from './useDefaultPayment';
import { WayGroupCard } from './WayGroupCard';

/** What fuel and mobile orders are paid with unless the customer says otherwise. */
export function EditDefaultPaymentScreen({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  // The choice lives in this hook, not in the cards: each `WayGroupCard` gets the same `chosen`
  // and `choose`, so picking in one group takes the mark from another.
  const payment = useDefaultPayment();

  // `hasChanged` and `isSaving` are passed separately because a choice on its way to being saved
  // may still differ from the saved one, and leaving then shouldn't ask.
  useSaveOnLeaving(navigation, {
    hasChanged: !payment.isUnchanged,
    isSaving: payment.isSaving,
    // The action is built when `save` is called, not at each drawing.
    save: () => dispatch(payment.getSaveAction()),
  });

  // Reached only from the gift card group, and only while `canAddGiftCard` holds; other groups get
  // undefined for `onAddGiftCard`.
  function addGiftCard() {
    trackAddGiftCard({
      app_screen_view: EDIT_DEFAULT_PAYMENT_SCREEN,
      component_label: 'add a gift card',
      component_type: EventHeaderTags.LIST_OPTION,
    });
    navigation.navigate(to('AddGiftCard'));
    // Hands on the constant for this screen, as `AddGiftCard` is a separate route and gets no
    // parameter here.
    dispatch(addGiftCardFromAction(AddPhysicalGiftCardFlow.EDIT_DEFAULT_PAYMENT_SCREEN));
  }

  // A failure goes before emptiness: if both hold, the customer sees the face with a retry and not
  // `NoWays`. The footer gets its reason only while the choice is unchanged; otherwise `whyOff` is
  // false.
  return (
    <View style={flex1}>
      <PageArea
        isLoading={payment.isAwaited}
        face={
          (payment.failure && (
            <FailedFace title="We couldn’t load your ways to pay" error={payment.failure} onRetry={payment.load} />
          )) ||
          (payment.hasNone && <NoWays navigation={navigation} />)
        }
      >
        <ScrollView>
          <View style={styles.list} role="radiogroup" accessibilityLabel="Default Payment">
            {payment.groups.map(group => (
              <WayGroupCard
                key={group.kind}
                group={group}
                chosen={payment.chosen}
                onChoose={payment.choose}
                onAddGiftCard={group.kind === 'giftCard' && payment.canAddGiftCard ? addGiftCard : undefined}
              />
            ))}
          </View>
        </ScrollView>
        <PageFooter
          main={{ text: 'Save', onPress: payment.save, testID: 'save_bttn' }}
          whyOff={payment.isUnchanged && 'Choose another way to pay to save it.'}
        />
      </PageArea>
    </View>
  );
}

// The header is set up outside the component and can't reach `payment`. Its back button gets just
// the `navigation`, which the screen also gives to `useSaveOnLeaving`.
EditDefaultPaymentScreen.navigationOptions = ({ navigation }: ScreenProps): ScreenOptions => ({
  headerLeft: <LeavingBackButton navigation={navigation} appScreenName={EDIT_DEFAULT_PAYMENT_SCREEN} />,
  headerTitle: <ToolbarTitle>Edit Default Payment</ToolbarTitle>,
});

/**
 * The padding sits inside the `ScrollView`, so it scrolls along with the groups.
 */
const styles = StyleSheet.create({
  list: { gap, paddingHorizontal: sideMargin, paddingVertical: 20 },
});
