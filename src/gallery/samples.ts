import type { ReactNode } from 'react';
import type { Whereabouts } from '#/router/types';
import type { AppAction } from '#/state/actions';
import { OPEN_MODAL, type OpenModalAction, type OpenSheetAction } from '#/state/actions/app/modal';

/** A widget in one of its states. */
type Sample = { name: string; draw: () => ReactNode };
export type SampleGroup = { title: string; samples: readonly Sample[] };

/** A dialog or sheet, handed records of their real shape. What has to be in the store first comes first. */
export type OpenSample = { name: string; open: readonly AppAction[] };

/** `before` is what has to be in the store first. */
export const openSample = (open: OpenModalAction | OpenSheetAction, ...before: AppAction[]): OpenSample => ({
  name: open.type === OPEN_MODAL ? open.modalName : open.actionSheetModalName,
  open: [...before, open],
});

/** For a widget that asks whether its page is seen. */
export const shown: Whereabouts = {
  isFocused: () => true,
  isOpen: () => true,
  addListener: () => ({ remove: () => {} }),
};

/** What a feature adds: its widgets, and its dialogs and sheets. */
export type FeatureSamples = SampleGroup & { opens: readonly OpenSample[] };
