import { Dimensions } from 'react-native';
import { initialWindowMetrics } from 'react-native-safe-area-context';

/** Buttons take 48, the gesture line less than half of it. */
const LEAST_BUTTON_BAR = 40;

/** Android's way of moving about: 0 for three buttons, 1 for two, 2 for gestures. */
export async function getNavigationMode() {
  const below = initialWindowMetrics?.insets.bottom ?? 0;
  return below >= LEAST_BUTTON_BAR ? 0 : 2;
}

/** What the bar takes from the window; 0 where the app draws beneath it. */
export const getNavigationBarHeight = () =>
  Math.max(0, Dimensions.get('screen').height - Dimensions.get('window').height);
