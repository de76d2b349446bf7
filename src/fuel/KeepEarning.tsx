/*
 * Tells customers that points are still missing for a reward, as a plain sentence or with the
 * number in bold.
 */
import type { TextStyle } from 'react-native';
import { font, Weights } from '#/foundation/fonts';
import { textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';

/**
 * For use where no number of points is given.
 */
export const KEEP_EARNING = 'Keep earning to get points for a reward!';

const bold: TextStyle = font(Weights.Bold);

/** How far the first reward for fuel is. */
export const KeepEarning = ({ points }: { points: number }) => (
  <Text style={textStyles.body}>
    Keep earning to unlock a reward for fuel at select stores. <Text style={bold}>{`${points} pts`}</Text> to go!
  </Text>
);
