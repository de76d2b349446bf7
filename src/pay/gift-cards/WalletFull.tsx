/*
 * Draws a red note with an alert icon, marked as an alert for screen readers, that tells how many
 * gift cards can be kept; the caller supplies the limit, which is put into the sentence as it is.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '#/common/pictures/Icon';
import { colors } from '#/foundation/colors';
import { gap, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';

/** Why there is no way to one more gift card. */
export const WalletFull = ({ most }: { most: number | string }) => (
  <View style={styles.note} accessibilityRole="alert">
    <Icon name="alert" size={20} color={colors.red} />
    <Text style={styles.text}>{`Maximum reached: you can keep up to ${most} gift cards in the app.`}</Text>
  </View>
);

const styles = StyleSheet.create({
  note: { flexDirection: 'row', alignItems: 'center', gap },
  text: { ...textStyles.small, flex: 1, color: colors.red },
});
