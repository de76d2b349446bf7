/*
 * Makes a browser's list snap sideways, with its items coming to rest centred.
 */
import type { ViewStyle } from 'react-native';

/**
 * The shared `opacity` lets TypeScript accept a style that `ViewStyle` doesn't know.
 */
const list = { opacity: 1, scrollSnapType: 'x mandatory' } as const;
const item = { opacity: 1, scrollSnapAlign: 'center' } as const;

export const snappingList: ViewStyle = list;
export const snappingItem: ViewStyle = item;
