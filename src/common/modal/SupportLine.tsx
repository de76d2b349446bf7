import { StyleSheet } from 'react-native';
import { colors } from '#/foundation/colors';
import { RUVO_SUPPORT_LINE } from '#/foundation/constants';
import { font, Weights } from '#/foundation/fonts';
import { textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { callPhoneNumber } from '../stores/phoneCalls';

/** The chain's own number, which dials when it is pressed. */
export const SupportLine = () => (
  <Text style={styles.number} accessibilityRole="link" onPress={() => callPhoneNumber(RUVO_SUPPORT_LINE)}>
    {RUVO_SUPPORT_LINE}
  </Text>
);

const styles = StyleSheet.create({
  number: {
    ...textStyles.body,
    ...font(Weights.SemiBold),
    paddingVertical: 11,
    color: colors.red,
    textDecorationLine: 'underline',
  },
});
