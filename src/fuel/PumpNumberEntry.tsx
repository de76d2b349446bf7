/*
 * Asks for the number of the pump and takes the customer on to payment. The typed number stays in
 * the component until it is confirmed; then it goes into the fuel state, and only after that does
 * the screen move on. The button, the keyboard's own submit key and the bar at the keyboard all
 * lead to the same handler. The store chosen before is shown below with its address and a map.
 */
import { useId, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { BackButton } from '#/common/buttons/BackButton';
import { PanelButton } from '#/common/buttons/PanelButton';
import { cardStyles } from '#/common/cells/cardStyles';
import { SpotNumberCheckin } from '#/common/fields/CheckInSign';
import { CustomKeyboardAwareScrollView } from '#/common/fields/CustomKeyboardAwareScrollView';
import { DoneBar, KeyboardBar } from '#/common/fields/KeyboardBar';
import { useSpotKeyboard } from '#/common/fields/useSpotKeyboard';
import { ToolbarTitle } from '#/common/headers/ToolbarTitle';
import { MapTileView } from '#/common/stores/MapTileView';
import { colors } from '#/foundation/colors';
import { numbersOnly } from '#/foundation/commonUtils';
import { flex1 } from '#/foundation/layout';
import { cardRadius, gap, sideMargin, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import type { TextInputHandle } from '#/foundation/TextInput';
import { dismissKeyboard } from '#/platform/keyboard';
import { hasKeyboardAccessory } from '#/platform/keyboardAccessory';
import { to } from '#/router/actions';
import type { ScreenProps } from '#/router/types';
import { useNavigationEvent } from '#/router/useNavigationEvent';
import { setFuelPumpNumberAction } from '#/state/actions/fuel/fuel';
import { trackFuelComponentTap } from '#/state/analytics/fuel';
import {
  ComponentTap,
  EventHeaderTags,
  FUEL_ENTER_PUMP_NUMBER,
  FUEL_PUMP_SELECTION_SCREEN,
} from '#/state/analytics/vocabulary';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { SelectedFuelStoreAddressTileView } from './StoreAddressTile';
import { useRecordedBack } from './useRecordedBack';

/**
 * What the events for going back and for selecting a pump have in common; each adds its own label.
 */
const SCREEN = {
  app_screen_view: FUEL_PUMP_SELECTION_SCREEN,
  custom_screen_name: FUEL_ENTER_PUMP_NUMBER,
  component_type: EventHeaderTags.BUTTON,
};

/** "Pump Number": read off the pump, from the car. */
export function FuelPumpNumberEntryScreen({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  // Without a store, the address and the map are left out, but a number can still be entered.
  const store = useAppSelector(state => state.fuel.currentFuelOrder?.selectedFuelStore);
  // Text rather than a number: empty means that nothing is entered, while "0" counts as an entry,
  // being a string that isn't empty.
  const [pumpNumber, setPumpNumber] = useState('');
  const field = useRef<TextInputHandle>(null);
  // Ties the field to its keyboard bar: the same ID has to go to `inputAccessoryViewID` and to the
  // `nativeID` of `KeyboardBar`.
  const barID = useId();
  const keyboard = useSpotKeyboard(field);
  // Runs on each return to the screen as well, not just on the first visit. Together with
  // `selectTextOnFocus` that leaves the old number marked, ready to be typed over.
  useNavigationEvent(navigation, 'didFocus', () => field.current?.focus());
  useRecordedBack(navigation, () => trackFuelComponentTap({ ...SCREEN, component_label: ComponentTap.BACK }));

  const selectPump = () => {
    // Comes before the check, so that "Done" on an empty field still puts the keyboard away.
    dismissKeyboard();
    // The button is disabled while the field is empty, but the submit key and the bars can call
    // this all the same.
    if (!pumpNumber) return;
    trackFuelComponentTap({ ...SCREEN, component_label: 'select pump', pump_number: pumpNumber });
    // Dispatched before navigating, so that the payment screen finds the number in the state when
    // it opens.
    dispatch(setFuelPumpNumberAction(pumpNumber));
    navigation.navigate(to('FuelRewardsPayment'));
  };

  // Where the platform can attach a bar to the keyboard, `KeyboardBar` is always drawn and found
  // by its ID. Elsewhere `DoneBar` is part of the page, so it is drawn only while the keyboard is
  // open.
  return (
    <View style={flex1}>
      <CustomKeyboardAwareScrollView contentContainerStyle={styles.page} extraScrollHeight={BUTTON_HEIGHT}>
        <View style={[cardStyles.container, styles.card]}>
          <View style={styles.pump}>
            <Text style={[textStyles.title, flex1]} accessibilityRole="header" nativeID="pump_number_label">
              Enter your Pump Number
            </Text>
            <SpotNumberCheckin
              textInputRef={field}
              inputValue={pumpNumber}
              clean={numbersOnly}
              onInputChangeTextListener={setPumpNumber}
              onSubmitEditing={selectPump}
              inputAccessoryViewID={barID}
              // Whoever comes back has read it wrong: the next digit replaces it.
              selectTextOnFocus
              accessibilityLabel="Pump Number"
              testIDInput="fuel_pump_number_field"
            />
          </View>
          <PanelButton onPress={selectPump} disabled={!pumpNumber} style={styles.button} testID="select_pump_bttn">
            Select Pump
          </PanelButton>
        </View>
        {store && (
          <View style={[cardStyles.container, styles.card]}>
            <SelectedFuelStoreAddressTileView selectedFuelStore={store} />
            <MapTileView coordinates={store.geoLocation} style={styles.map} />
          </View>
        )}
      </CustomKeyboardAwareScrollView>
      {hasKeyboardAccessory ? (
        <KeyboardBar nativeID={barID} onDone={selectPump} />
      ) : (
        keyboard.isOpen && <DoneBar onDone={selectPump} />
      )}
    </View>
  );
}

// Uses the `goBack` param if the screen has set one, else goes back without further ado.
FuelPumpNumberEntryScreen.navigationOptions = ({ navigation }: ScreenProps) => ({
  headerTitle: <ToolbarTitle>Pump Number</ToolbarTitle>,
  headerLeft: <BackButton onPress={navigation.getParam('goBack', () => navigation.goBack())} />,
});

/**
 * Serves as the button's height and as the extra distance to scroll, so the two change together.
 * It must stay above `styles`, which reads it as soon as the module loads; the component reads it
 * only when drawn.
 */
const BUTTON_HEIGHT = 56;

const styles = StyleSheet.create({
  page: { gap, paddingHorizontal: sideMargin, paddingVertical: 16 },
  card: { gap: 16, padding: 16, borderRadius: cardRadius, backgroundColor: colors.white },
  pump: { flexDirection: 'row', alignItems: 'center', gap },
  button: { height: BUTTON_HEIGHT },
  map: { borderRadius: cardRadius },
});
