import type { ReactNode } from 'react';
import { View } from 'react-native';
import { flex1 } from '#/foundation/layout';
import { outOfReach } from '#/platform/layers';

/** What lies below a dialog or sheet. While that is in use, no finger, key or screen reader gets here. */
export const Covered = ({ isCovered, children }: { isCovered: boolean; children: ReactNode }) => (
  <View style={flex1} {...(isCovered && outOfReach)}>
    {children}
  </View>
);
