import { StyleSheet, View } from 'react-native';
import { colors } from '../foundation/colors';
import { font, Weights } from '../foundation/fonts';
import { Text } from '../foundation/Text';
import picture from '../images/onboarding/pickup.png';
import type { ScreenProps } from '../router/types';
import { BackButton } from './BackButton';
import { LocalImage } from './LocalImage';

/** Stands where a screen is still to come, and names its route. */
export const ComingScreen = ({ navigation }: ScreenProps) => (
  <View style={styles.screen}>
    <LocalImage source={picture} style={styles.picture} aria-hidden />
    <Text style={styles.title} accessibilityRole="header">
      Coming soon
    </Text>
    <Text style={styles.route}>{navigation.state.routeName}</Text>
  </View>
);
ComingScreen.navigationOptions = { title: 'Ruvo', headerLeft: <BackButton /> };

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 24 },
  picture: { width: 160, height: 160, borderRadius: 80 },
  title: { ...font(Weights.SemiBold), marginTop: 24, fontSize: 22, color: colors.heavyMetal },
  route: { ...font(), marginTop: 6, fontSize: 16, color: colors.gray },
});
