/*
 * The footers under the pages of an item, each a `PageFooter` with its own main button. They keep
 * no state: presses and a new quantity go to the caller, which passes the result back as props.
 * Where going on can be barred, the reason is handed through as `whyOff`.
 */
import { StyleSheet } from 'react-native';
import { ListPickerPanelButton } from '#/common/buttons/ListPickerPanelButton';
import { PageFooter } from '#/common/faces/PageFooter';
import { colors } from '#/foundation/colors';
import { getQuantityArrayRange } from '#/foundation/commonUtils';
import { scaledSize } from '#/foundation/layout';
import { textStyles } from '#/foundation/scale';

type Gated = {
  /** What keeps the customer from going on. */
  whyOff?: string;
};

/**
 * No reason to be off here: both ways are open from the start.
 */
type RecipeProps = { onTakeItPress: () => void; onCustomizeItPress: () => void };

export const TakeOrCustomizeMenuItemFooter = ({ onTakeItPress, onCustomizeItPress }: RecipeProps) => (
  <PageFooter
    main={{ text: 'Customize', onPress: onCustomizeItPress, testID: 'customize_bttn' }}
    other={{ text: "I'll Take It", onPress: onTakeItPress, testID: 'take_it_bttn' }}
  />
);

/** One button leads through all steps. By then the next one stands, and the hand can mean it. */
const STEP_WAIT_MS = 400;

/**
 * The same button stays under the hand while the pages change, so its `waitMs` keeps a quick
 * second tap from skipping a step.
 */
export const ContinueCustomizingMenuItemFooter = ({
  onContinuePress,
  whyOff,
}: Gated & { onContinuePress: () => void }) => (
  <PageFooter
    main={{ text: 'Next', onPress: onContinuePress, waitMs: STEP_WAIT_MS, testID: 'next_bttn' }}
    whyOff={whyOff}
  />
);

export const MenuItemAddToComboFooter = ({ onAddToComboPress, whyOff }: Gated & { onAddToComboPress: () => void }) => (
  <PageFooter
    main={{ text: 'Add to Combo', onPress: onAddToComboPress, testID: 'add_to_combo_bttn' }}
    whyOff={whyOff}
  />
);

/**
 * The caller owns the quantity, so the picker shows a new one only after `quantity` has been
 * passed down again.
 */
type BagProps = Gated & {
  quantity: number;
  /** What still fits into the bag. */
  maxQuantity: number;
  onQuantityChange: (quantity: number) => void;
  onAddToBagPress: () => void;
};

/**
 * The picker deals in strings and the caller in numbers: a quantity of 2 goes in as "2", and a
 * picked "3" comes back as 3. The range starts at 1, so the picker can't be used to take the item
 * away.
 */
export const MenuItemAddToBagFooter = ({
  quantity,
  maxQuantity,
  onQuantityChange,
  onAddToBagPress,
  whyOff,
}: BagProps) => (
  <PageFooter
    main={{ text: 'Add to Bag', onPress: onAddToBagPress, testID: 'add_to_bag_bttn' }}
    whyOff={whyOff}
    beside={
      <ListPickerPanelButton
        label={`Quantity: ${quantity}`}
        hideValueDataInLabel
        items={getQuantityArrayRange(1, maxQuantity)}
        defaultValue={String(quantity)}
        onValueChange={value => onQuantityChange(Number(value))}
        hasDoneBar
        color={colors.white}
        pressedColor={colors.whiteTwo}
        style={styles.outline}
        contentStyle={styles.label}
        containerStyle={styles.quantity}
        testID="quantity_bttn"
      />
    }
  />
);

/**
 * `quantity` lets the picker fill the free width beside the main button, and its label follows the
 * scaled heading size.
 */
const styles = StyleSheet.create({
  quantity: { flex: 1 },
  outline: { borderWidth: 2, borderColor: colors.red },
  label: { fontSize: scaledSize(textStyles.heading.fontSize), color: colors.red },
});
