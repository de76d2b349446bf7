import { type ReactNode, useId } from 'react';
import { type StyleProp, StyleSheet, View, type ViewProps, type ViewStyle } from 'react-native';
import Svg, { Defs, LinearGradient, Rect, Stop } from 'react-native-svg';

/** As parts of the view's width and height. */
type Point = { x: number; y: number };

type Props = ViewProps & {
  /** From the start to the end, at even distances unless `stops` says where, from 0 to 1. */
  colors: readonly string[];
  stops?: readonly number[];
  start?: Point;
  end?: Point;
  customLinearGradientStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** A view on a ground that goes from one colour to another. */
export function GradientView({ colors, stops, start, end, customLinearGradientStyle, children, ...view }: Props) {
  const id = useId();
  const { x: x1, y: y1 } = start ?? { x: 1, y: 0 };
  const { x: x2, y: y2 } = end ?? { x: 0, y: 0 };
  return (
    <View {...view}>
      <View style={[StyleSheet.absoluteFill, customLinearGradientStyle]} pointerEvents="none" aria-hidden>
        <Svg width="100%" height="100%">
          <Defs>
            <LinearGradient id={id} x1={x1} y1={y1} x2={x2} y2={y2}>
              {colors.map((color, index) => {
                const offset = stops?.[index] ?? index / Math.max(1, colors.length - 1);
                return <Stop key={offset} offset={offset} stopColor={color} />;
              })}
            </LinearGradient>
          </Defs>
          <Rect width="100%" height="100%" fill={`url(#${id})`} />
        </Svg>
      </View>
      {children}
    </View>
  );
}
