import { StyleSheet, View } from 'react-native';
import { colors } from '#/foundation/colors';
import { pillRadius, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { Icon } from '../pictures/Icon';

/** What some cities want to stand beside a dish with more salt than one should eat in a day. */
export const SodiumMark = () => (
  <View style={styles.mark}>
    <Icon name="warning" size={14} color={colors.white} />
    <Text style={styles.text}>Sodium Warning</Text>
  </View>
);

const styles = StyleSheet.create({
  mark: {
    flexDirection: 'row',
    alignSelf: 'flex-start',
    alignItems: 'center',
    gap: 4,
    paddingVertical: 2,
    paddingHorizontal: 8,
    borderRadius: pillRadius,
    backgroundColor: colors.heavyMetal,
  },
  text: { ...textStyles.caption, color: colors.white },
});
