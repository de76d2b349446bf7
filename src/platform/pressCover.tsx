import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { outOfReach } from './layers';

type Props = { accessibilityLabel: string; onPress: () => void; testID?: string; children: ReactNode };

/** Makes one button of what it covers, be that a field or a button of its own. */
export const PressCover = ({ accessibilityLabel, onPress, testID, children }: Props) => (
  <View>
    <View {...outOfReach} aria-hidden>
      {children}
    </View>
    <Pressable
      style={StyleSheet.absoluteFill}
      accessibilityRole="button"
      accessibilityLabel={accessibilityLabel}
      onPress={onPress}
      testID={testID}
    />
  </View>
);
