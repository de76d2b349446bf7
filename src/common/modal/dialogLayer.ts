import type { ReactNode, Ref } from 'react';
import { isDeepEqual } from '../../foundation/isDeepEqual';
import type { ModalConfig, ModalProps } from '../../state/actions/modal';

/** What a dialog does after it has gone: one of the two, once. */
export type DialogHandle = { onClose?: () => void; onDismiss?: () => void };

export type DialogProps = ModalProps & { ref?: Ref<DialogHandle> };

/** A dialog or sheet in a name table. What its opener hands over is its own affair. */
export interface DialogEntry {
  draw(props: DialogProps): ReactNode;
}
export type DialogTable = Readonly<Record<string, DialogEntry>>;

/** What the store says of a layer. */
export type LayerState = {
  isActive: boolean;
  wasDismissed: boolean;
  name: string | null;
  props: ModalProps | null;
  config: ModalConfig | null;
};

export type Shown = Pick<LayerState, 'name' | 'props' | 'config'>;

type Stage = {
  show: (shown: Shown | undefined) => void;
  rise: () => void;
  /** Calls back when the dialog has gone from the screen. */
  sink: (hasGone: () => void) => void;
  getHandle: () => DialogHandle | null;
};

/**
 * Follows the store from action to action, since two of them can come before anything is drawn. What is opened while another
 * dialog leaves is shown as soon as that one has gone and had its say.
 */
export function createDialogLayer({ show, rise, sink, getHandle }: Stage) {
  let known: LayerState | undefined;
  let shown: Shown | undefined;
  let isLeaving = false;

  function open({ name, props, config }: LayerState) {
    shown = { name, props, config };
    show(shown);
    rise();
  }

  function replace({ name, props, config }: LayerState) {
    if (shown && name === shown.name && isDeepEqual(props, shown.props)) return;
    shown = { name, props, config };
    show(shown);
  }

  function finish(wasDismissed: boolean) {
    if (!isLeaving) return;
    const handle = getHandle();
    if (wasDismissed) handle?.onDismiss?.();
    else handle?.onClose?.();
    isLeaving = false;
    shown = undefined;
    if (known?.isActive) open(known);
    else show(undefined);
  }

  function leave(wasDismissed: boolean) {
    isLeaving = true;
    sink(() => finish(wasDismissed));
  }

  return {
    follow(next: LayerState) {
      known = next;
      if (isLeaving) return;
      if (next.isActive) return shown ? replace(next) : open(next);
      if (shown) leave(next.wasDismissed);
    },
  };
}
