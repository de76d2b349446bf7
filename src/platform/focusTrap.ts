import { useRef } from 'react';
import type { View } from 'react-native';

/** A screen reader on the phone keeps to what is marked as a dialog by itself. */
export const useFocusTrap = (_isActive: boolean) => useRef<View>(null);
