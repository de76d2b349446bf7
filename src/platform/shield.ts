import type { ViewProps, ViewStyle } from 'react-native';

export const shieldStyle: ViewStyle = {};

/** For a view that only keeps touches from what lies below. */
export const shield = (_onWheel: () => void): ViewProps => ({});
