import { createContext, type RefObject } from 'react';
import type { Text } from 'react-native';

/** Where the heading that names a page or a dialog is kept, for screen readers on phones. A browser finds it by itself. */
export const PageHeading = createContext<RefObject<Text | null> | undefined>(undefined);
