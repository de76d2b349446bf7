import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { colors } from '#/foundation/colors';
import { getTestID } from '#/foundation/commonUtils';
import { innerRadius, pillRadius } from '#/foundation/scale';
import { Icon } from './Icon';

type Props = { isSelected?: boolean; style?: StyleProp<ViewStyle>; testID?: string };

// What marks the chosen ones is always there, so that a tap moves nothing on a long list.

/** The square of a choice of several. */
export const ImageCheckIcon = ({ isSelected = false, style, testID = 'checkbox' }: Props) => (
  <View style={[styles.mark, isSelected && styles.checked, style]} testID={getTestID(testID)}>
    <View style={!isSelected && styles.unseen}>
      <Icon name="check" size={15} color={colors.white} strokeWidth={3} />
    </View>
  </View>
);

/** The round one of a choice of one. */
export const SelectedCellView = ({ isSelected = false, style }: Omit<Props, 'testID'>) => (
  <View style={[styles.mark, styles.round, isSelected && styles.chosen, style]}>
    <View style={[styles.dot, !isSelected && styles.unseen]} />
  </View>
);

const styles = StyleSheet.create({
  mark: {
    width: 22,
    height: 22,
    borderRadius: innerRadius,
    borderWidth: 1.5,
    borderColor: colors.boulder,
    alignItems: 'center',
    justifyContent: 'center',
  },
  checked: { borderColor: colors.red, backgroundColor: colors.red },
  round: { borderRadius: pillRadius },
  chosen: { borderColor: colors.red },
  unseen: { opacity: 0 },
  dot: { width: 12, height: 12, borderRadius: pillRadius, backgroundColor: colors.red },
});
