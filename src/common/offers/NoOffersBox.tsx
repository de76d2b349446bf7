import { StyleSheet, View } from 'react-native';
import { colors } from '#/foundation/colors';
import { cardRadius, sideMargin, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';

/** Takes the place of a row that has nothing to show today. */
export const NoOffersBox = ({ text }: { text: string }) => (
  <View style={styles.box}>
    <Text style={styles.text}>{text}</Text>
  </View>
);

const styles = StyleSheet.create({
  box: {
    marginHorizontal: sideMargin,
    paddingVertical: 16,
    paddingHorizontal: 12,
    borderRadius: cardRadius,
    borderWidth: 2,
    borderColor: colors.separator,
  },
  text: { ...textStyles.small, textAlign: 'center' },
});
