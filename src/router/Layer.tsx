import { type ReactNode, useLayoutEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { coverFields } from '#/platform/keyboard';
import { outOfReach, unseen } from '#/platform/layers';
import { TapShield } from '#/platform/tapShield';

type Props = { isInUse: boolean; isSeen: boolean; children: ReactNode };

/** Fills its parent, and keeps what it holds mounted while something else is in use. */
export function Layer({ isInUse, isSeen, children }: Props) {
  // Before a field of what comes asks for the keyboard.
  useLayoutEffect(() => (isInUse ? coverFields : undefined), [isInUse]);
  return (
    <View style={[StyleSheet.absoluteFill, !isSeen && unseen]} {...(!isInUse && outOfReach)}>
      {children}
      <TapShield isInUse={isInUse} />
    </View>
  );
}
