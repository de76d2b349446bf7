/*
 * Gathers what the driver needs beyond the chosen address and sends it off as one confirmation.
 * The address, the nearest store and its estimate are read from the addressSearch state, while the
 * typed and toggled values stay in this screen until confirm dispatches them together. The footer
 * button and the end of the instructions both run confirm, so they pass the same checks. Going
 * back also has one path: the header button, the back handler and the edit link all switch on edit
 * mode and then step back, which is how the search knows to refill its field.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { BackButton } from '#/common/buttons/BackButton';
import { PageFooter } from '#/common/faces/PageFooter';
import { CustomKeyboardAwareScrollView } from '#/common/fields/CustomKeyboardAwareScrollView';
import { ToolbarTitle } from '#/common/headers/ToolbarTitle';
import { useScreenBack } from '#/common/hooks/useScreenBack';
import { completeWishes } from '#/common/order/deliveryWishes';
import { Icon } from '#/common/pictures/Icon';
import { colors } from '#/foundation/colors';
import { EXTRA_SCROLL_HEIGHT } from '#/foundation/constants';
import type { LoosePosition } from '#/foundation/distance';
import { flex1 } from '#/foundation/layout';
import { gap, sideMargin, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import type { TextInputHandle } from '#/foundation/TextInput';
import { dismissKeyboard } from '#/platform/keyboard';
import { backAction } from '#/router/actions';
import type { ScreenOptions, ScreenProps } from '#/router/types';
import {
  confirmDeliveryLocationAction,
  updateDeliveryAddressEditModeAction,
} from '#/state/actions/delivery/deliveryAddress';
import { trackAdditionalAddressConfirmBtn } from '#/state/analytics/delivery';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { ChosenAddress } from './ChosenAddress';
import { ContactFields, type PhoneEntry, usePhoneEntry } from './ContactFields';
import { DoneOrFooter, DropOffOptions, InstructionsField } from './DriverNotes';
import { TextMessageConsent } from './TextMessageConsent';

/** Back to the search, which has the address in its field. */
function useAddressEdit() {
  // The search empties its field when it is left, so a plain step back would show it blank. The
  // flag makes it type the stored address again, and it is set before the step back so that the
  // search finds it on return.
  const dispatch = useAppDispatch();
  return () => {
    dispatch(updateDeliveryAddressEditModeAction(true));
    dispatch(backAction(null));
  };
}

/**
 * Gives the first reason that applies, or false when nothing is in the way. The order matters for
 * a short number: 555 that has been marked as wrong gets the message about the red mark, while 555
 * still being typed gets the one about the missing number.
 */
const whyNotYet = (address: string, { isWrong, isComplete }: PhoneEntry) => {
  if (!address) return 'Choose an address first.';
  if (isWrong) return 'Please correct what is marked in red.';
  return !isComplete && 'Add a mobile phone number, so that your driver can reach you.';
};

/** All that the driver has to know. With it the order goes to that door. */
export function AdditionalInformationScreen({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  const { nearestStore, selectedDeliveryAddress } = useAppSelector(state => state.addressSearch);
  const [secondaryAddress, setSecondaryAddress] = useState('');
  const phoneEntry = usePhoneEntry();
  // Consent and contactless delivery both start as true, so a customer who touches neither
  // confirms with both switched on.
  const [receiveTextMessages, setReceiveTextMessages] = useState(true);
  const [isContactlessDelivery, setIsContactlessDelivery] = useState(true);
  const [deliveryInstructions, setDeliveryInstructions] = useState('');
  const [isInstructing, setIsInstructing] = useState(false);
  // Lets the phone field hand the focus on to the instructions, which are drawn by another
  // component.
  const instructionsField = useRef<TextInputHandle>(null);
  const editAddress = useAddressEdit();
  useScreenBack(navigation, editAddress);

  const { address } = selectedDeliveryAddress;
  // Worked out anew in each render, so the footer's reason follows the typing. It uses the mark as
  // it was at that render, not the result of a check that runs later.
  const whyOff = whyNotYet(address, phoneEntry);

  // The instructions field can call this without the footer button, so whyOff is tested here again
  // and not left to the button.
  function confirm() {
    dismissKeyboard();
    // The check comes first because it also sets the red mark, even where whyOff would stop the
    // order anyway. Both are needed: an empty number passes the check and is stopped by whyOff,
    // while ten digits that are not a valid number can pass whyOff and are stopped by the check.
    if (!phoneEntry.check() || whyOff) return;
    trackAdditionalAddressConfirmBtn();
    // The phone number goes out as bare digits and the unit without outer spaces. The wishes are
    // spread last, so a key of theirs would win over an equal one above.
    dispatch(
      confirmDeliveryLocationAction({
        addressId: nearestStore.addressId,
        address,
        secondaryAddress: secondaryAddress.trim(),
        mobilePhoneNumber: phoneEntry.digits,
        receiveTextMessages,
        ...completeWishes({ deliveryInstructions, isContactlessDelivery }),
      }),
    );
  }

  // The footer stands outside the scroll view and so stays in place while the form moves. The
  // estimate is wrapped in Boolean because an eta of 0 would otherwise be handed to the View as a
  // bare number, which React Native does not accept outside a Text.
  return (
    <View style={styles.page}>
      <View style={flex1}>
        <CustomKeyboardAwareScrollView extraScrollHeight={EXTRA_SCROLL_HEIGHT}>
          <ChosenAddress
            address={address}
            location={navigation.getParam<NonNullable<LoosePosition>>('location', {})}
            onEdit={editAddress}
          />
          <View style={styles.form}>
            <ContactFields
              unit={secondaryAddress}
              phoneEntry={phoneEntry}
              onUnitEdit={setSecondaryAddress}
              onDone={() => instructionsField.current?.focus()}
            />
            <TextMessageConsent
              isGiven={receiveTextMessages}
              onToggle={() => setReceiveTextMessages(!receiveTextMessages)}
            />
            <DropOffOptions isContactless={isContactlessDelivery} onChoose={setIsContactlessDelivery} />
            <InstructionsField
              ref={instructionsField}
              isContactless={isContactlessDelivery}
              text={deliveryInstructions}
              onType={setDeliveryInstructions}
              onFocusChange={setIsInstructing}
              onDone={confirm}
            />
          </View>
        </CustomKeyboardAwareScrollView>
      </View>
      <DoneOrFooter isInstructing={isInstructing} onDone={confirm}>
        <PageFooter
          main={{ text: 'Confirm and View Menu', onPress: confirm, testID: 'confirm_and_view_menu_bttn' }}
          whyOff={whyOff}
        >
          <View style={styles.estimate}>
            <Icon name="delivery" size={22} color={colors.red} />
            <View style={flex1}>
              {Boolean(nearestStore.eta) && (
                <Text style={styles.eta}>{`Estimated Delivery Time: ${nearestStore.eta} Min`}</Text>
              )}
              <Text style={textStyles.small}>Delivery time will be updated at checkout.</Text>
            </View>
          </View>
        </PageFooter>
      </DoneOrFooter>
    </View>
  );
}

/**
 * A component of its own because the edit function comes from a hook, and the static options below
 * are built outside any render.
 */
const EditAddressBackButton = () => <BackButton onPress={useAddressEdit()} />;

AdditionalInformationScreen.navigationOptions = {
  headerTitle: <ToolbarTitle>Additional Information</ToolbarTitle>,
  headerLeft: <EditAddressBackButton />,
} satisfies ScreenOptions;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.white },
  form: { gap: 20, paddingTop: 12, paddingBottom: 24, paddingHorizontal: sideMargin },
  estimate: { flexDirection: 'row', alignItems: 'center', gap },
  eta: textStyles.heading,
});
