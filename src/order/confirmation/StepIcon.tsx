/*
 * Draws the named icon at size 30, centred in a faint pink disc.
 */
import { StyleSheet, View } from 'react-native';
import { Icon, type IconName } from '../../common/Icon';
import { colors } from '../../foundation/colors';
import { pillRadius } from '../../foundation/scale';

/**
 * Serves as both width and height, so the rounded corners give a circle and not an oblong.
 */
const SIZE = 64;

/** Stands above the words of one step. */
export const StepIcon = ({ name }: { name: IconName }) => (
  <View style={styles.disc}>
    <Icon name={name} size={30} color={colors.red} />
  </View>
);

const styles = StyleSheet.create({
  disc: {
    width: SIZE,
    height: SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: pillRadius,
    backgroundColor: colors.faintPink,
  },
});
