/*
 * Registers the age dialog under its modal name, adds its props to the shared Dialogs type, and
 * takes the component from a deferred import.
 */
import { dialog } from '#/common/modal/dialog';
import { later } from '#/foundation/later';
import type { HandedTo } from '#/state/actions/app/modal';
import type { AgeVerifiedModal } from './AgeVerifiedModal';

declare module '#/state/actions/app/modal' {
  interface Dialogs {
    AGE_VERIFIED_MODAL: HandedTo<typeof AgeVerifiedModal>;
  }
}

const profileDialog = later(() => import('../screens'));

export const profileDialogs = {
  AGE_VERIFIED_MODAL: dialog(profileDialog('AgeVerifiedModal')),
};
