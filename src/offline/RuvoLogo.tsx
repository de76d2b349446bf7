import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Logo } from '#/common/pictures/Logo';
import { colors } from '#/foundation/colors';
import { scaledSize } from '#/foundation/layout';

type Props = { backgroundColor?: string; style?: StyleProp<ViewStyle> };

export const RuvoLogo = ({ backgroundColor = colors.white, style }: Props) => (
  <View style={[styles.box, { backgroundColor }, style]}>
    <Logo height={scaledSize(48)} />
  </View>
);

const styles = StyleSheet.create({ box: { height: scaledSize(74), alignItems: 'center', justifyContent: 'center' } });
