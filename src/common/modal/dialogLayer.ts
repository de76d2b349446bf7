import type { ReactNode } from 'react';
import { isDeepEqual } from '#/foundation/isDeepEqual';
import type { ModalConfig } from '#/state/actions/app/modal';

/** What a dialog does after it has gone: one of the two, once. */
export type DialogHandle = { onClose?: () => void; onDismiss?: () => void };

/** A dialog or sheet in a name table. What its opener hands over is its own affair. */
export interface DialogEntry {
  draw(props: object): ReactNode;
}
export type DialogTable = Readonly<Record<string, DialogEntry>>;

/** What the store says of a layer. */
export type LayerState = {
  isActive: boolean;
  /** How the last dialog ended. A sign-out takes it away without an answer. */
  wasAnswered: boolean;
  wasDismissed: boolean;
  /** A lost network takes a dialog away, too, but not what was answered before. */
  isOffline: boolean;
  name: string | null;
  props: object | null;
  config: ModalConfig | null;
};

export type Shown = Pick<LayerState, 'name' | 'props' | 'config'> & {
  /** Tells a dialog from an earlier one of its name. One that takes over in place has the number of the one before. */
  opening: number;
  /** Tells a dialog from the one before, also where it takes over in place. */
  turn: number;
};

/** What is to be seen. A dialog that leaves is still there until somebody says that it has gone. */
export type Scene = { shown?: Shown; isLeaving: boolean };

type Stage = { draw: (scene: Scene) => void; getHandle: () => DialogHandle | null };

/**
 * Follows the store from action to action, since two of them can come before anything is drawn. What is opened while another
 * dialog leaves is shown as soon as that one has gone and had its say.
 */
export function createDialogLayer({ draw, getHandle }: Stage) {
  let known: LayerState | undefined;
  let shown: Shown | undefined;
  let openings = 0;
  let turns = 0;
  let end: LayerState | undefined;

  function show({ name, props, config }: LayerState) {
    if (!shown) openings += 1;
    turns += 1;
    shown = { name, props, config, opening: openings, turn: turns };
    draw({ shown, isLeaving: false });
  }

  function follow(next: LayerState) {
    known = next;
    if (end) {
      const isSignedOut = !next.isActive && !next.wasAnswered && !next.isOffline;
      if (isSignedOut) end = next;
      return;
    }
    if (next.isActive) {
      if (shown && next.name === shown.name && isDeepEqual(next.props, shown.props)) return;
      // The one before was answered, and has its say first.
      if (!shown || !next.wasAnswered) return show(next);
    }
    if (!shown) return;
    end = next;
    draw({ shown, isLeaving: true });
  }

  function hasGone() {
    if (!end) return;
    const { wasAnswered, wasDismissed } = end;
    const handle = wasAnswered ? getHandle() : null;
    try {
      if (wasDismissed) handle?.onDismiss?.();
      else handle?.onClose?.();
    } finally {
      end = undefined;
      shown = undefined;
      if (known?.isActive) show(known);
      else draw({ isLeaving: false });
    }
  }

  return { follow, hasGone };
}
