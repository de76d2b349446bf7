import { Pressable, StyleSheet, View } from 'react-native';
import { callRuvoSupportDeepLink } from '#/common/stores/phoneCalls';
import { colors } from '#/foundation/colors';
import { DEFAULT_CALL_SUPPORT_MESSAGE, RUVO_SUPPORT_LINE } from '#/foundation/constants';
import { font, Weights } from '#/foundation/fonts';
import { textStyles, touchSize } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { useAppSelector } from '#/state/hooks';

/** Stands in place of the barcode of a card that can't be used, and says who can help. */
export function LockedCard() {
  const message = useAppSelector(state => state.checkout.details?.lockedCardMessage) || DEFAULT_CALL_SUPPORT_MESSAGE;
  return (
    <View>
      <Text style={styles.message}>{message}</Text>
      <Pressable style={styles.call} accessibilityRole="link" onPress={callRuvoSupportDeepLink}>
        <Text style={styles.number}>{RUVO_SUPPORT_LINE}</Text>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  message: { ...textStyles.small, ...font(Weights.Medium), color: colors.heavyMetal },
  // What is pressed reaches beyond its line.
  call: { minHeight: touchSize, alignSelf: 'flex-start', justifyContent: 'center', marginVertical: -8 },
  number: { ...textStyles.heading, color: colors.red, textDecorationLine: 'underline' },
});
