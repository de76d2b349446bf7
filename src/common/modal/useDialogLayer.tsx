import { type ComponentRef, createContext, useLayoutEffect, useMemo, useRef, useState } from 'react';
import { useStore } from 'react-redux';
import type { Text } from '#/foundation/Text';
import { useAppearance } from '#/platform/appearance';
import { readFrom } from '#/platform/focusTrap';
import { PageHeading } from '#/platform/pageHeading';
import { noteNews } from '#/platform/secondTap';
import { useIsCovered } from '#/router/Still';
import type { AppAction } from '#/state/actions';
import type { RootState } from '#/state/storeRef';
import { createDialogLayer, type DialogHandle, type DialogTable, type LayerState, type Scene } from './dialogLayer';

/** False for a dialog that has had its answer and is on its way out. */
export const InUseContext = createContext(false);

/** True for a sheet while a dialog lies above it. */
export const CoveredContext = createContext(false);

const SINK_MS = 300;

/** Runs a layer on the screen: what it shows, and how that comes and goes. */
export function useDialogLayer(table: DialogTable, read: (state: RootState) => LayerState, riseMs: number) {
  const store = useStore<RootState, AppAction>();
  const appearance = useAppearance();
  const isCovered = useIsCovered();
  const handle = useRef<DialogHandle>(null);
  const name = useRef<ComponentRef<typeof Text>>(null);
  const [scene, setScene] = useState<Scene>({ isLeaving: false });
  const [layer] = useState(() => createDialogLayer({ draw: setScene, getHandle: () => handle.current }));

  // Cleaned up while the dialog still stands, so that its handle can be asked.
  useLayoutEffect(() => {
    // The cover has a layer of its own, which shows what opens meanwhile.
    if (isCovered) return;
    const follow = () => layer.follow(read(store.getState()));
    follow();
    const unsubscribe = store.subscribe(follow);
    return () => {
      unsubscribe();
      // A flow that is left takes its dialogs with it, but not what they were to do.
      layer.hasGone();
    };
  }, [isCovered, layer, read, store]);

  useLayoutEffect(() => {
    const hasCome = () => {
      noteNews();
      readFrom(name.current);
    };
    if (scene.isLeaving) appearance.moveTo(false, SINK_MS, layer.hasGone);
    else if (scene.shown) appearance.moveTo(true, riseMs, hasCome);
  }, [appearance, layer, riseMs, scene]);

  const { shown, isLeaving } = scene;
  const entry = shown?.name ? table[shown.name] : undefined;
  const isInUse = Boolean(entry) && !isLeaving;
  const dialog = useMemo(() => entry?.draw({ ...shown?.props, ref: handle }), [entry, shown]);
  const content = dialog && (
    <InUseContext key={shown?.opening} value={isInUse}>
      <PageHeading value={name}>{dialog}</PageHeading>
    </InUseContext>
  );
  return { content, turn: shown?.turn, config: shown?.config ?? {}, isInUse, appearance };
}
