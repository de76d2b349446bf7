import { useEffect } from 'react';
import { MODAL_DISPLAY_MODE, ProfileSaveWarning } from '#/foundation/constants';
import { dismissKeyboard } from '#/platform/keyboard';
import type { Navigation } from '#/router/types';
import { noAction } from '#/state/actions/app/common';
import { type Deed, openModalAction } from '#/state/actions/app/modal';
import { useAppDispatch } from '#/state/hooks';
import { BackButton } from '../buttons/BackButton';
import { useScreenBack } from '../hooks/useScreenBack';
import { useStable } from '../hooks/useStable';

type Options = {
  hasChanged: boolean;
  /** The changes are with the server already, and its answer decides. */
  isSaving?: boolean;
  /** The same that "Save" does, so that neither takes what the other refuses. */
  save: () => void;
  /** In place of going back, when there is nothing to save. */
  leave?: () => void;
  /** What else to do when the changes are dropped. */
  dropAction?: Deed;
};

/** Asks "Save changes?" whichever way the customer goes back. The screen's header has a `LeavingBackButton`. */
export function useSaveOnLeaving(navigation: Navigation, options: Options) {
  const { hasChanged, isSaving = false, save, leave = navigation.goBack, dropAction = noAction() } = options;
  const dispatch = useAppDispatch();
  const { setParams } = navigation;
  const saveNow = useStable(save);

  const backHandler = useStable(() => {
    dismissKeyboard();
    if (!hasChanged) return leave();
    if (isSaving) return;
    dispatch(
      openModalAction('SAVE_WARNING_MODAL', {
        title: ProfileSaveWarning.TITLE,
        content: ProfileSaveWarning.CONTENT,
        displayMode: MODAL_DISPLAY_MODE.HORIZONTAL,
        saveAction: saveNow,
        dismissAction: dropAction,
      }),
    );
  });
  useScreenBack(navigation, backHandler);
  useEffect(() => void setParams({ backHandler }), [setParams, backHandler]);
}

type ButtonProps = { navigation: Navigation; appScreenName?: string };

export const LeavingBackButton = ({ navigation, appScreenName }: ButtonProps) => (
  <BackButton appScreenName={appScreenName} onPress={navigation.getParam('backHandler', () => navigation.goBack())} />
);
