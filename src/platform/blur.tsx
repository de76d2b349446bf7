import { BlurView } from 'expo-blur';
import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

type Props = { style?: StyleProp<ViewStyle>; children?: ReactNode };

/** Blurs and darkens whatever lies behind it. Android only darkens. */
export const Blur = ({ style, children }: Props) => (
  <BlurView tint="dark" intensity={50} style={style}>
    {children}
  </BlurView>
);
