import type { ViewProps } from 'react-native';

/** For a view that can be pressed while somebody types: the field keeps the focus. On a phone it does so by itself. */
export const keepsFocus: ViewProps = {};
