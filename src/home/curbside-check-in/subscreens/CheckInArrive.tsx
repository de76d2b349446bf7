/*
 * Asks for the number of the parking spot and sends it with the order. The typed text is cleaned
 * and kept in spot; the Submit button, the keyboard's submit key and the bar's Done share one
 * send, which dispatches the spot and hands along the move to the next step and a reload of home.
 * Gaining focus opens the field and starts the reminder, and the coming blur ends both. The bar at
 * the keyboard switches between digits and letters.
 */
import { useId, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PanelButton } from '#/common/buttons/PanelButton';
import { SpotNumberCheckin } from '#/common/fields/CheckInSign';
import { CustomKeyboardAwareScrollView } from '#/common/fields/CustomKeyboardAwareScrollView';
import { DoneBar, KeyboardBar } from '#/common/fields/KeyboardBar';
import { useSpotKeyboard } from '#/common/fields/useSpotKeyboard';
import { useChange } from '#/common/hooks/useChange';
import { useInterval } from '#/common/hooks/useInterval';
import { parkingSpotReminderModal } from '#/common/modal/sharedConfirmationModals';
import { colors } from '#/foundation/colors';
import { numbersAndTextOnly } from '#/foundation/commonUtils';
import { MAX_TIME_TO_WAIT_FOR_SPOT_SUBMIT } from '#/foundation/constants';
import { flex1 } from '#/foundation/layout';
import { cardRadius, sideMargin, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import type { TextInputHandle } from '#/foundation/TextInput';
import { dismissKeyboard } from '#/platform/keyboard';
import { hasKeyboardAccessory } from '#/platform/keyboardAccessory';
import { navigateAction, to } from '#/router/actions';
import type { ScreenProps } from '#/router/types';
import { useNavigationEvent } from '#/router/useNavigationEvent';
import { loadCustomerHomeAction } from '#/state/actions/home/customerHome';
import { setPickupDetailsAction } from '#/state/actions/tracking/curbsideCheckIn';
import { segmentChekinScreenViewed } from '#/state/analytics/customerDataOrder';
import {
  trackCurbsideCallTheStorePress,
  trackCurbsideSendParkingSpot,
  trackCurbsideTapSpotNumber,
} from '#/state/analytics/pickup';
import { CURBSIDE_CHECK_IN_ARRIVE_SCREEN, CURBSIDE_CHECK_IN_ORDER_SCREEN } from '#/state/analytics/vocabulary';
import { useAppDispatch } from '#/state/hooks';
import { CallStoreButton } from '../CallStoreButton';
import { useCheckIn } from '../useCheckIn';

const recordTap = trackCurbsideTapSpotNumber({ app_screen_view: CURBSIDE_CHECK_IN_ORDER_SCREEN });

/** The one who waits and forgets to say where is asked every minute. */
function useReminder({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  // Follows navigation events rather than mounting, since a stack can keep a screen mounted
  // beneath the next one. Otherwise a customer who has already sent the spot could still be asked.
  const [isShown, setIsShown] = useState(false);
  useNavigationEvent(navigation, 'didFocus', () => setIsShown(true));
  useNavigationEvent(navigation, 'willBlur', () => setIsShown(false));
  // A delay of 0 stands for off: after willBlur no more reminders come.
  useInterval(() => dispatch(parkingSpotReminderModal), isShown ? MAX_TIME_TO_WAIT_FOR_SPOT_SUBMIT : 0);
}

/** "Enter your Spot Number": where the order is to be brought. */
export function CheckInArriveScreen({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  const { orderId, storeNumber, order } = useCheckIn(navigation);
  const details = order?.details;
  const [spot, setSpot] = useState('');
  const field = useRef<TextInputHandle>(null);
  // Ties the field to its bar. The same id goes to inputAccessoryViewID and to the nativeID of
  // KeyboardBar, which is how React Native finds the accessory of a field.
  const barID = useId();
  const keyboard = useSpotKeyboard(field);
  useReminder({ navigation });
  // Waits until the screen has arrived instead of focusing at mount, so a return to this screen
  // opens the field again too.
  useNavigationEvent(navigation, 'didFocus', () => field.current?.focus());
  // Runs before the screen leaves, so that the keyboard does not stay open over the next one.
  useNavigationEvent(navigation, 'willBlur', dismissKeyboard);
  // Watches the id inside the details, not the one from useCheckIn, so the view is recorded once
  // the details are there. The check inside skips a change back to undefined.
  useChange(details?.orderId, () => {
    if (details) segmentChekinScreenViewed(CURBSIDE_CHECK_IN_ARRIVE_SCREEN, { orderId, store: { storeNumber } });
  });

  const send = () => {
    // The Submit button is disabled for an empty spot, but Done and the submit key reach this
    // function as well, so the check is needed here. Details are not required: a spot can be sent
    // when only the order's id is known.
    if (!spot || !orderId) return;
    trackCurbsideSendParkingSpot(spot);
    // The two actions travel inside this one and are not dispatched here, so the screen does not
    // move on by itself. When they run is up to the handling of setPickupDetailsAction.
    dispatch(
      setPickupDetailsAction({ orderId, storeNumber, parkedLocation: spot }, [
        navigateAction(to('CurbsideCheckInPickUp')),
        loadCustomerHomeAction(),
      ]),
    );
  };
  // Shared by KeyboardBar and DoneBar, so either one offers the same two actions. The title names
  // the keyboard a press leads to: 'ABC' while digits are shown, '123' while letters are.
  const bar = {
    onDone: send,
    keyboardChange: { title: keyboard.isForNumbers ? 'ABC' : '123', onPress: keyboard.change },
  };

  return (
    <View style={flex1}>
      <CustomKeyboardAwareScrollView contentContainerStyle={styles.page}>
        <Text style={styles.title} accessibilityRole="header">
          {'Park in any numbered spot.\nWe’ll bring your order to your vehicle!'}
        </Text>
        <View style={styles.card}>
          <View style={flex1}>
            <Text style={styles.label}>{'Enter your\nSpot Number'}</Text>
            <Text style={textStyles.small}>Tesla Supercharger spots use a number and letter (Ex. 2A)</Text>
          </View>
          <SpotNumberCheckin
            textInputRef={field}
            inputValue={spot}
            clean={numbersAndTextOnly}
            onInputChangeTextListener={setSpot}
            onInputFocusListener={recordTap}
            onSubmitEditing={send}
            keyboardType={keyboard.isForNumbers ? 'number-pad' : 'default'}
            autoCorrect={false}
            inputAccessoryViewID={barID}
            accessibilityLabel="Spot Number"
            testIDInput="curbside_parking_spot_field"
          />
        </View>
        <PanelButton onPress={send} disabled={!spot} testID="send_parking_spot_bttn">
          Submit
        </PanelButton>
        <CallStoreButton navigation={navigation} onPress={trackCurbsideCallTheStorePress} />
      </CustomKeyboardAwareScrollView>
      {hasKeyboardAccessory ? (
        <KeyboardBar nativeID={barID} {...bar} />
      ) : (
        keyboard.isOpen && <DoneBar {...bar} style={styles.bar} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { justifyContent: 'space-between' },
  page: { gap: 20, padding: sideMargin },
  title: { ...textStyles.heading, textAlign: 'center' },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    padding: 20,
    borderRadius: cardRadius,
    backgroundColor: colors.white,
  },
  label: { ...textStyles.title, marginBottom: 6 },
});
