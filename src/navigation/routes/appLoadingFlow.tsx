import { StyleSheet, View } from 'react-native';
import { colors } from '#/foundation/colors';
import type { RouteEntry } from '#/router/types';

function AppLoadingContainer() {
  return <View style={styles.blank} />;
}

/** Blank while the app decides where to go. */
export const appLoadingFlow: RouteEntry = { screen: () => AppLoadingContainer };

const styles = StyleSheet.create({ blank: { flex: 1, backgroundColor: colors.splashScreenRed } });
