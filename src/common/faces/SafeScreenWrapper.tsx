import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { ANDROID_API_LEVEL_15, PlatFormType } from '#/foundation/constants';
import { getNavigationMode } from '#/foundation/routeHelpers';
import { getNavigationBarHeight } from '#/platform/navigationBar';
import { phone } from '#/platform/phone';

/** What Android's navigation bar takes when the phone doesn't tell. */
const USUAL_BAR_HEIGHT = 48;
/** Gestures, the third mode, leave no bar to keep clear of. */
const MODES_WITH_BAR = [0, 1];

/** From Android 15 on apps draw beneath the navigation bar. */
export async function shouldUseSafeScreen() {
  if (phone.os !== PlatFormType.ANDROID || phone.apiLevel < ANDROID_API_LEVEL_15) return false;
  return MODES_WITH_BAR.includes(await getNavigationMode());
}

type Props = { children?: ReactNode; style?: StyleProp<ViewStyle>; extraBottom?: number; useFallback?: boolean };

const isAndroid = phone.os === PlatFormType.ANDROID;
/** Android's safe area counts the bar that the padding is for. */
const Area = isAndroid ? View : SafeAreaView;

/** Keeps its children above the phone's soft navigation bar. */
export function SafeScreenWrapper({ children, style, extraBottom = 0, useFallback = true }: Props) {
  useWindowDimensions(); // The bar comes and goes with the window's size.
  const measured = getNavigationBarHeight();
  const barHeight = measured === 0 && useFallback && isAndroid ? USUAL_BAR_HEIGHT : measured;
  return (
    <Area style={[styles.fill, style]}>
      <View style={[styles.fill, { paddingBottom: barHeight + extraBottom }]}>{children}</View>
    </Area>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
