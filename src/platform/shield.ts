import type { ViewProps } from 'react-native';

/** For a view that only keeps touches from what lies below. */
export const shield = (_onWheel: () => void): ViewProps => ({});
