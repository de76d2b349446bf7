import type { ViewStyle } from 'react-native';

/** A phone's list snaps by `snapToInterval`; a browser's needs its own styles on the list and on what stands in it. */
export const snappingList: ViewStyle = {};
export const snappingItem: ViewStyle = {};
