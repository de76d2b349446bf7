/*
 * Draws a black pill with a wallet icon and a text, and leaves the words and the press to its
 * caller, so it holds no state and knows nothing of passes.
 */
import { Pressable, StyleSheet } from 'react-native';
import { Icon } from '#/common/pictures/Icon';
import { colors } from '#/foundation/colors';
import { getTestID } from '#/foundation/commonUtils';
import { innerRadius, textStyles, touchSize } from '#/foundation/scale';
import { Text } from '#/foundation/Text';

type Props = { text: string; onPress: () => void; testID?: string };

/** Leads to the wallet of the phone. */
export const WalletBadge = ({ text, onPress, testID }: Props) => (
  <Pressable style={styles.badge} accessibilityRole="button" onPress={onPress} testID={getTestID(testID)}>
    <Icon name="wallet" size={20} color={colors.white} />
    <Text style={styles.text}>{text}</Text>
  </Pressable>
);

/**
 * Centring the badge itself keeps it as wide as its content instead of stretching it, and a
 * minimum height lets it grow with larger letters.
 */
const styles = StyleSheet.create({
  badge: {
    minHeight: touchSize,
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    justifyContent: 'center',
    gap: 8,
    paddingHorizontal: 20,
    borderRadius: innerRadius,
    backgroundColor: colors.black,
  },
  text: { ...textStyles.heading, color: colors.white },
});
