/*
 * Draws the month and year fields with a slash between them, and keeps nothing itself. The result
 * is a fragment, so the parent has to be a row for the three to stand side by side.
 */
import { StyleSheet } from 'react-native';
import { FormField } from '#/common/forms/FormField';
import { colors } from '#/foundation/colors';
import { textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';

/**
 * Both are text as typed; neither padding nor a check of the range happens here.
 */
type Expiry = { expiryMonth: string; expiryYear: string };
/**
 * `hasError` marks both fields at once, and `testID` is a beginning: "add_cc" becomes
 * "add_cc_month" and "add_cc_year".
 */
type Props = Expiry & { hasError?: boolean; onEdit: (change: Partial<Expiry>) => void; testID: string };

/** Until when a card is good, as it stands on the card. */
export const ExpiryFields = ({ expiryMonth, expiryYear, hasError, onEdit, testID }: Props) => (
  <>
    <FormField
      kind="expiryMonth"
      movesOnWhenFull
      label="MM"
      accessibilityLabel="Expiration month, MM"
      value={expiryMonth}
      containerStyle={styles.month}
      hasError={hasError}
      onEdit={text => onEdit({ expiryMonth: text })}
      testID={`${testID}_month`}
    />
    <Text style={styles.slash}>/</Text>
    <FormField
      kind="expiryYear"
      movesOnWhenFull
      label="YYYY"
      accessibilityLabel="Expiration year, YYYY"
      value={expiryYear}
      containerStyle={styles.year}
      hasError={hasError}
      onEdit={text => onEdit({ expiryYear: text })}
      testID={`${testID}_year`}
    />
  </>
);

/**
 * The fixed widths leave the rest of the row to what follows.
 */
const styles = StyleSheet.create({
  month: { width: 44 },
  slash: { ...textStyles.title, marginHorizontal: 8, marginBottom: 10, color: colors.boulder },
  year: { width: 60 },
});
