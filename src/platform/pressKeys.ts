import type { ViewProps } from 'react-native';

/** Lets keys press whatever can be pressed, as a phone does by itself. */
export const pressWithKeys = () => {};

/** For a group of radio buttons whose choice opens the next page. */
export const leadsOn: ViewProps = {};
