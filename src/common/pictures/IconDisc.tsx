/*
 * Centres a red icon on a pale disc, both measured from one size: the icon takes 0.45 of it,
 * rounded to whole units, so the default 72 gives 32.4 and thus 32.
 */
import { StyleSheet, View } from 'react-native';
import { colors } from '#/foundation/colors';
import { pillRadius } from '#/foundation/scale';
import { Icon, type IconName } from './Icon';

/** The picture above a page's words. */
export const IconDisc = ({ name, size = 72 }: { name: IconName; size?: number }) => (
  <View style={[styles.disc, { width: size, height: size }]}>
    <Icon name={name} size={Math.round(size * 0.45)} color={colors.red} />
  </View>
);

const styles = StyleSheet.create({
  disc: {
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: pillRadius,
    backgroundColor: colors.faintPink,
  },
});
