import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { completeWishes } from '../checkout/review-order/deliveryWishes';
import { AnimatedTextInput, type AnimatedTextInputHandle } from '../common/AnimatedTextInput';
import { BackButton } from '../common/BackButton';
import { CustomKeyboardAwareScrollView } from '../common/CustomKeyboardAwareScrollView';
import { FailedNote } from '../common/FailedNote';
import { FloatingIcon } from '../common/FloatingIcon';
import { Icon } from '../common/Icon';
import { PageFooter } from '../common/PageFooter';
import { ToolbarTitle } from '../common/ToolbarTitle';
import { useBlockedBack } from '../common/useBlockedBack';
import { useScreenBack } from '../common/useScreenBack';
import { isPhoneNumberValid } from '../foundation/cardValidationHelpers';
import { colors } from '../foundation/colors';
import { EXTRA_SCROLL_HEIGHT } from '../foundation/constants';
import type { LoosePosition } from '../foundation/distance';
import { formatPhoneNumber, getDigits } from '../foundation/formatters';
import { flex1 } from '../foundation/layout';
import { gap, sideMargin, textStyles } from '../foundation/scale';
import { Text } from '../foundation/Text';
import type { TextInputHandle } from '../foundation/TextInput';
import { dismissKeyboard } from '../platform/keyboard';
import { phone } from '../platform/phone';
import { backAction } from '../router/actions';
import type { ScreenOptions, ScreenProps } from '../router/types';
import { confirmDeliveryLocationAction, updateDeliveryAddressEditModeAction } from '../state/actions/deliveryAddress';
import { trackAdditionalAddressConfirmBtn } from '../state/analytics/delivery';
import { useAppDispatch, useAppSelector } from '../state/hooks';
import { ChosenAddress } from './ChosenAddress';
import { DoneOrFooter, DropOffOptions, InstructionsField } from './DriverNotes';
import { TextMessageConsent } from './TextMessageConsent';

const LONGEST_UNIT = 20;
/** "(785) 555-0142" */
const LONGEST_PHONE = 14;
const PHONE_DIGITS = 10;

/** Back to the search, which has the address in its field. */
function useAddressEdit() {
  const dispatch = useAppDispatch();
  return () => {
    dispatch(updateDeliveryAddressEditModeAction(true));
    dispatch(backAction(null));
  };
}

const whyNotYet = (address: string, phoneNumber: string, isPhoneWrong: boolean) => {
  if (!address) return 'Choose an address first.';
  if (isPhoneWrong) return 'Please correct what is marked in red.';
  return phoneNumber.length !== PHONE_DIGITS && 'Add a mobile phone number, so that your driver can reach you.';
};

/** All that the driver has to know. With it the order goes to that door. */
export function AdditionalInformationScreen({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  const { nearestStore, selectedDeliveryAddress } = useAppSelector(state => state.addressSearch);
  const knownPhone = useAppSelector(state => formatPhoneNumber(state.home.phoneNumber) ?? '');
  const [secondaryAddress, setSecondaryAddress] = useState('');
  const [mobilePhoneNumber, setMobilePhoneNumber] = useState(getDigits(knownPhone));
  const [isPhoneWrong, setIsPhoneWrong] = useState(false);
  const [receiveTextMessages, setReceiveTextMessages] = useState(true);
  const [isContactlessDelivery, setIsContactlessDelivery] = useState(true);
  const [deliveryInstructions, setDeliveryInstructions] = useState('');
  const [isInstructing, setIsInstructing] = useState(false);
  const phoneField = useRef<AnimatedTextInputHandle>(null);
  const instructionsField = useRef<TextInputHandle>(null);
  const editAddress = useAddressEdit();
  useScreenBack(navigation, editAddress);
  // The order is on its way to this address by then.
  useBlockedBack(useAppSelector(state => state.loading.isActive));

  const { address } = selectedDeliveryAddress;
  const whyOff = whyNotYet(address, mobilePhoneNumber, isPhoneWrong);

  /** An empty one keeps the button off, and is no mistake yet. */
  function checkPhone() {
    const isWrong = mobilePhoneNumber !== '' && !isPhoneNumberValid(mobilePhoneNumber);
    setIsPhoneWrong(isWrong);
    return !isWrong;
  }

  function editPhone(text: string | undefined) {
    const digits = getDigits(text);
    setMobilePhoneNumber(digits);
    if (digits.length === PHONE_DIGITS) setIsPhoneWrong(false);
  }

  function confirm() {
    dismissKeyboard();
    if (!checkPhone() || whyOff) return;
    trackAdditionalAddressConfirmBtn();
    dispatch(
      confirmDeliveryLocationAction({
        addressId: nearestStore.addressId,
        address,
        secondaryAddress,
        mobilePhoneNumber,
        receiveTextMessages,
        ...completeWishes({ deliveryInstructions, isContactlessDelivery }),
      }),
    );
  }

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
            <View>
              <AnimatedTextInput
                label="Apartment/Building/Floor"
                maxLength={LONGEST_UNIT}
                autoCapitalize="none"
                keyboardType={phone.os === 'android' ? 'visible-password' : 'ascii-capable'}
                returnKeyType="next"
                submitBehavior="submit"
                onEdit={(text = '') => setSecondaryAddress(text)}
                onSubmitEditing={() => phoneField.current?.focus()}
                testID="delivery_unit"
              />
              <AnimatedTextInput
                ref={phoneField}
                label="Mobile Phone Number (Required)"
                textType="phone"
                defaultValue={knownPhone}
                maxLength={LONGEST_PHONE}
                autoCapitalize="none"
                keyboardType="phone-pad"
                inputAccessoryViewID="Done"
                returnKeyType="done"
                hasError={isPhoneWrong}
                onEdit={editPhone}
                onBlur={checkPhone}
                onSubmitEditing={() => instructionsField.current?.focus()}
                testID="delivery_phone"
              >
                {isPhoneWrong && <FloatingIcon source="alert" />}
              </AnimatedTextInput>
              {isPhoneWrong && <FailedNote>Please enter a valid phone number.</FailedNote>}
            </View>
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
              <Text style={styles.eta}>Estimated Delivery Time: {nearestStore.eta || ''} Min</Text>
              <Text style={textStyles.small}>Delivery time will be updated at checkout.</Text>
            </View>
          </View>
        </PageFooter>
      </DoneOrFooter>
    </View>
  );
}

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
