import { useLayoutEffect, useRef, useState } from 'react';
import { Animated } from 'react-native';
import { useStore } from 'react-redux';
import { hasNativeDriver } from '../../platform/animation';
import type { AppAction } from '../../state/actions';
import type { RootState } from '../../state/storeRef';
import { createDialogLayer, type DialogHandle, type LayerState, type Shown } from './dialogLayer';

const SINK_MS = 300;

/** Runs a layer on the screen: what it shows, how far it has risen, and the handle of the dialog in it. */
export function useDialogLayer(read: (state: RootState) => LayerState, riseMs: number) {
  const store = useStore<RootState, AppAction>();
  const appearValue = useRef(new Animated.Value(0)).current;
  const handle = useRef<DialogHandle>(null);
  const [shown, setShown] = useState<Shown>();

  // Cleaned up while the dialog still stands, so that its handle can be asked.
  useLayoutEffect(() => {
    const moveTo = (toValue: number, duration: number) =>
      Animated.timing(appearValue, { toValue, duration, useNativeDriver: hasNativeDriver });
    let end: (() => void) | undefined;
    const layer = createDialogLayer({
      show: setShown,
      rise: () => moveTo(1, riseMs).start(),
      sink: hasGone => {
        end = hasGone;
        moveTo(0, SINK_MS).start(hasGone);
      },
      getHandle: () => handle.current,
    });
    const follow = () => layer.follow(read(store.getState()));
    follow();
    const unsubscribe = store.subscribe(follow);
    return () => {
      unsubscribe();
      // A flow that is left takes its dialogs with it, but not what they were to do.
      end?.();
    };
  }, [appearValue, read, riseMs, store]);

  return { shown, appearValue, handle };
}
