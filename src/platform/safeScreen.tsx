import { type ReactNode, useEffect, useState } from 'react';
import { View } from 'react-native';
import { SafeAreaProvider, useSafeAreaInsets } from 'react-native-safe-area-context';
import { noteBars } from './bars';
import { onKeyboardMove } from './keyboard';
import { phone } from './phone';

/** Buttons take 48. The line for gestures takes half of it, and the app goes on beneath. */
const LEAST_BUTTON_BAR = 40;

function useCoveredHeight() {
  const [covered, setCovered] = useState(0);
  useEffect(() => onKeyboardMove(covered => setCovered(covered)).remove, []);
  return covered;
}

function ClearOfSystem({ children }: { children: ReactNode }) {
  const { bottom } = useSafeAreaInsets();
  const buttons = bottom < LEAST_BUTTON_BAR ? 0 : bottom;
  const paddingBottom = Math.max(useCoveredHeight(), buttons);
  return (
    <View style={{ flex: 1, paddingBottom }}>
      {/* Measures what is left, so that nobody within makes room a second time. */}
      <SafeAreaProvider>{children}</SafeAreaProvider>
    </View>
  );
}

/** Android lays its buttons and its keyboard over the window, and leaves it to the app to keep clear of them. */
export function SafeScreenWrapper({ children }: { children: ReactNode }) {
  noteBars(useSafeAreaInsets());
  return phone.os === 'android' ? <ClearOfSystem>{children}</ClearOfSystem> : children;
}
