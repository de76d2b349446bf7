import { StyleSheet } from 'react-native';
import Svg, { Rect } from 'react-native-svg';
import { colors } from '#/foundation/colors';

const COLORS = [colors.everydayYellow, colors.white, colors.blizzardBlue, colors.goldenBrown];

/** Scattered by the golden ratio, which leaves neither heaps nor rows. */
const pieces = Array.from({ length: 36 }, (_, index) => ({
  x: ((index * 0.618) % 1) * 300,
  y: ((index + 0.5) / 36) * 180,
  turn: index * 47,
  color: COLORS[index % COLORS.length],
}));

/** Lies on a card that is full. */
export const CardConfetti = () => (
  <Svg viewBox="0 0 300 180" preserveAspectRatio="xMidYMid slice" style={StyleSheet.absoluteFill} aria-hidden>
    {pieces.map(({ x, y, turn, color }) => (
      <Rect
        key={y}
        x={x}
        y={y}
        width={8}
        height={4}
        rx={1}
        fill={color}
        opacity={0.75}
        transform={`rotate(${turn} ${x + 4} ${y + 2})`}
      />
    ))}
  </Svg>
);
