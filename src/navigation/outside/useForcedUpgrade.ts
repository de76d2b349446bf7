import { useEffect } from 'react';
import { getVersionUpgradeStatus } from '#/foundation/forcedUpgradeHelpers';
import { navigateAction, to } from '#/router/actions';
import { UserMobileVersionUpgrade } from '#/state/actions/session/session';
import { useAppDispatch, useAppSelector } from '#/state/hooks';

/** Puts the upgrade in a customer's way once the chain says that this version has to go. */
export function useForcedUpgrade() {
  const dispatch = useAppDispatch();
  const isForced = useAppSelector(({ session: { preferences, appSupport } }) => {
    const { userMobileVersionUpgrade, userMobilePromptTitle, userMobilePromptDescription } = appSupport ?? {};
    if (!userMobileVersionUpgrade || !userMobilePromptTitle || !userMobilePromptDescription) return false;
    return getVersionUpgradeStatus(preferences, userMobileVersionUpgrade) === UserMobileVersionUpgrade.FORCE;
  });

  useEffect(() => {
    if (!isForced) return;
    dispatch(navigateAction(to('ForcedUpgrade', { slideUp: true, instant: true })));
  }, [dispatch, isForced]);
}
