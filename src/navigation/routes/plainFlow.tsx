import { StyleSheet, View } from 'react-native';
import { stackConfig } from '../../common/navigatorConfig';
import { colors } from '../../foundation/colors';
import { font, Weights } from '../../foundation/fonts';
import { Text } from '../../foundation/Text';
import { StackNavigator } from '../engine/StackNavigator';
import { stackRouter } from '../engine/stackRouter';
import type { RouteEntry, ScreenProps } from '../engine/types';

function PlainHome() {
  return (
    <View style={styles.home}>
      <Text style={styles.welcome}>Welcome to Ruvo</Text>
    </View>
  );
}
PlainHome.navigationOptions = { title: 'Ruvo' };

const router = stackRouter({ HomeScreen: { screen: () => PlainHome } });

const PlainFlow = ({ navigation }: ScreenProps) => (
  <StackNavigator {...stackConfig} navigation={navigation} router={router} />
);

/** A flow of one plain home, until its own screens come. */
export const plainFlow: RouteEntry = { screen: () => PlainFlow, router };

const styles = StyleSheet.create({
  home: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  welcome: { ...font(Weights.Medium), fontSize: 18, color: colors.charcoal },
});
