import type { ReactNode } from 'react';

/** A browser keeps its own bars and the keyboard out of the page. */
export const SafeScreenWrapper = ({ children }: { children: ReactNode }) => children;
