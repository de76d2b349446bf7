import { type ReactNode, useLayoutEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { coverFields } from '#/platform/keyboard';
import { outOfReach, unseen } from '#/platform/layers';
import { useNews } from '#/platform/secondTap';

type Props = { isInUse: boolean; isSeen: boolean; children: ReactNode };

/** Fills its parent, and keeps what it holds mounted while something else is in use. */
export function Layer({ isInUse, isSeen, children }: Props) {
  const view = useRef<View>(null);
  // Before a field of what comes asks for the keyboard.
  useLayoutEffect(() => (isInUse ? () => coverFields(view) : undefined), [isInUse]);
  useNews(isInUse);
  return (
    <View
      ref={view}
      // A phone would drop its native view while it's in use, and load a map anew that moves from one to another.
      collapsable={false}
      style={[StyleSheet.absoluteFill, !isSeen && unseen]}
      {...(!isInUse && outOfReach)}
    >
      {children}
    </View>
  );
}
