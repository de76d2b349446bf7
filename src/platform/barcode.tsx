import { View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { encodeCode128 } from './code128';

/** A scanner needs this many modules of blank ground on both sides. */
const QUIET_ZONE = 10;

/** The bars as one shape, a module wide and high, to be stretched over the room there is. */
function drawBars(widths: readonly number[]) {
  let left = QUIET_ZONE;
  let path = '';
  for (const [place, width] of widths.entries()) {
    if (place % 2 === 0) path += `M${left} 0h${width}v1h-${width}z`;
    left += width;
  }
  return { path, width: left + QUIET_ZONE };
}

type Props = { text: string; width: number; height: number };

/** A barcode for the register's scanner. Its ground must be white. */
export function Barcode({ text, width, height }: Props) {
  const bars = drawBars(encodeCode128(text));
  return (
    <View accessible accessibilityRole="image" accessibilityLabel="Barcode">
      <Svg width={width} height={height} viewBox={`0 0 ${bars.width} 1`} preserveAspectRatio="none">
        <Path d={bars.path} fill="#000" />
      </Svg>
    </View>
  );
}
