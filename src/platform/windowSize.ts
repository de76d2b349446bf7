import { Dimensions } from 'react-native';

/** The app always stands upright. A phone that lies across while the app starts, as in a car, has yet to turn its window. */
export function getWindowSize() {
  const { width, height } = Dimensions.get('window');
  return { width: Math.min(width, height), height: Math.max(width, height) };
}
