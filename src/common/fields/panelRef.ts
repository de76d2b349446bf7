import { createContext, type RefCallback } from 'react';
import type { View } from 'react-native';

/** For a panel that opens within a page: as its `ref` this makes the page scroll until all of the panel is seen. */
export const PanelRef = createContext<RefCallback<View>>(() => {});
