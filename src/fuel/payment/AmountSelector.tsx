/*
 * Draws the row of fuel amounts on the payment page: up to two presets, the fill-up and an "Other"
 * button that opens a picker with all presets. The order's amount comes in as a prop and decides
 * which face is lit, so a press only reports upwards and the look changes once the new amount
 * comes back. The only state kept here is the last amount from the picker that has no button of
 * its own.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { ListPickerPanelButton } from '#/common/buttons/ListPickerPanelButton';
import { colors } from '#/foundation/colors';
import { getTestID } from '#/foundation/commonUtils';
import { formatCurrency } from '#/foundation/formatters';
import { cardRadius, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import type { FuelProperties } from '#/state/actions/fuel/fuel';
import { trackWhenUserChangeFuelPresetAmount, trackWhenUserTapOnEditFuelPresetAmount } from '#/state/analytics/fuel';

type Option = { value: number; label: string };

const FILL_UP = 'Fill Up';
const OTHER = 'Other';

const toOption = (value: number): Option => ({ value, label: `$${value}` });

/** What most customers want: the third and the sixth of the amounts, and all there is. */
function listQuickOptions({ presets, maxFillup = 0 }: FuelProperties): Option[] {
  // With presets 5, 10, 20, 30, 40, 50 and a maximum of 75 this keeps 20 and 50. A list that is
  // too short gives undefined, which is dropped, and so is a preset equal to the maximum, since
  // two buttons with one value would both be lit.
  const quick = [presets[2], presets[5]].flatMap(value => (value === undefined || value === maxFillup ? [] : value));
  return [...quick.map(toOption), { value: maxFillup, label: FILL_UP }];
}

type FaceProps = { label: string; note?: string; isChosen: boolean };

/**
 * `note` is the small second line. It is hidden from screen readers, and an undefined one leaves
 * the label alone in the face.
 */
const Face = ({ label, note, isChosen }: FaceProps) => (
  <View style={[styles.face, isChosen && styles.chosen]}>
    <Text style={[textStyles.heading, isChosen && styles.chosenText]}>{label}</Text>
    {note && (
      // The sum above the main button is read out.
      <Text style={[styles.note, isChosen && styles.chosenText]} aria-hidden>
        {note}
      </Text>
    )}
  </View>
);

type Props = {
  label: string;
  fuelProperties: FuelProperties;
  /** What the order stands at: it alone says which is chosen. */
  fuelingAmount?: number;
  onFuelingAmountChange: (amount: number) => void;
};

/** The most that the pump is switched on for. */
export function FuelAmountSelector({ label, fuelProperties, fuelingAmount, onFuelingAmountChange }: Props) {
  const { maxFillup = 0, presets } = fuelProperties;
  const options = listQuickOptions(fuelProperties);
  // With the buttons 20, 50 and 75, an order of 30 matches none and so belongs to "Other". An
  // order without an amount lights nothing at all.
  const isCustom = fuelingAmount !== undefined && !options.some(({ value }) => value === fuelingAmount);
  // Keeps the picked sum on the "Other" face after a button was pressed: pick 30, then press $20,
  // and "Other" still reads 30 but is no longer lit.
  const [lastCustom, setLastCustom] = useState<number>();
  const custom = isCustom ? fuelingAmount : lastCustom;

  // Runs on the picker's Done only. The buttons report straight to the parent, so the tracking of
  // a changed preset covers the picker alone.
  const commit = (amount: number) => {
    // Where no maximum is known, the picker's "Fill Up" is worth 0. That must not reach the order
    // as an amount.
    if (!amount) return;
    // An amount that has its own button isn't remembered: picking 20 in the list lights the $20
    // button and leaves the note under "Other" as it was.
    if (!options.some(({ value }) => value === amount)) setLastCustom(amount);
    trackWhenUserChangeFuelPresetAmount(amount);
    onFuelingAmountChange(amount);
  };

  return (
    <View style={styles.box}>
      <Text style={textStyles.heading} accessibilityRole="header" numberOfLines={1}>
        {label}
      </Text>
      <View style={styles.row} role="radiogroup" accessibilityLabel={label}>
        {options.map(option => (
          <Pressable
            key={option.label}
            style={styles.button}
            accessibilityRole="radio"
            accessibilityLabel={`Select fuel amount ${option.label}`}
            aria-checked={option.value === fuelingAmount}
            onPress={() => onFuelingAmountChange(option.value)}
            testID={getTestID(`fuel_amount_${option.value}`)}
          >
            <Face
              label={option.label}
              note={option.label === FILL_UP ? `${formatCurrency(maxFillup)} Max` : undefined}
              isChosen={option.value === fuelingAmount}
            />
          </Pressable>
        ))}
        <ListPickerPanelButton
          containerStyle={styles.button}
          label={OTHER}
          hideValueDataInLabel
          hasDoneBar
          items={[{ value: maxFillup, label: FILL_UP }, ...presets.map(toOption)]}
          defaultValue={fuelingAmount ?? maxFillup}
          onDonePress={commit}
          onPickerOpen={trackWhenUserTapOnEditFuelPresetAmount}
          customView={
            <Face label={OTHER} note={custom === undefined ? undefined : formatCurrency(custom)} isChosen={isCustom} />
          }
          testID="fuel-prefill-amount-picker"
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { gap: 10 },
  row: { flexDirection: 'row', gap: 8 },
  button: { flex: 1 },
  face: {
    height: 68,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: cardRadius,
    borderWidth: 1.5,
    borderColor: colors.separator,
    backgroundColor: colors.white,
  },
  chosen: { borderColor: colors.red, backgroundColor: colors.faintPink },
  chosenText: { color: colors.red },
  note: { ...textStyles.caption, fontSize: 11 },
});
