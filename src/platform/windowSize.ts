import { Dimensions, type ScaledSize, useWindowDimensions } from 'react-native';

/** The app always stands upright. A phone that lies across while the app starts, as in a car, has yet to turn its window. */
const turnUpright = ({ width, height }: ScaledSize) => ({
  width: Math.min(width, height),
  height: Math.max(width, height),
});

export const getWindowSize = () => turnUpright(Dimensions.get('window'));

/** Follows the window, which gets narrower when a phone is folded or its screen is split. */
export const useWindowSize = () => turnUpright(useWindowDimensions());
