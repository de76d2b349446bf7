import { useEffect } from 'react';
import { useStore } from 'react-redux';
import { useStable } from '#/common/hooks/useStable';
import { useTimers } from '#/common/hooks/useTimers';
import { type DeeplinkPath, parseDeeplinkPath } from '#/foundation/commonUtils';
import { Auth0Prompt } from '#/foundation/constants';
import { deepLinkEvents } from '#/foundation/deepLinkEvents';
import { onOpenedLink } from '#/platform/openedLinks';
import { auth0UniversalLoginAction } from '#/state/actions/session/login';
import { setBranchParamDeepLinkPathAction } from '#/state/actions/session/session';
import { trackBranchDeepLink } from '#/state/analytics/app';
import { watchPage } from '#/state/epics/visit';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { isFirstAnswer } from '#/state/services/session/login';
import type { RootState } from '#/state/storeRef';
import { followLink } from './followLink';

/** Opens what a link names. The last one that came when nothing can be opened waits until it can. */
export function useDeepLinks(canOpen: boolean) {
  const dispatch = useAppDispatch();
  const { getState } = useStore<RootState>();
  const cached = useAppSelector(state => state.session.cachedDeepLinkPath);
  const after = useTimers();

  const lead = useStable((path: DeeplinkPath, title: string) => {
    const isStillThere = watchPage(getState);
    for (const { afterMs, action } of followLink(path, title, getState())) {
      if (afterMs) after(afterMs, () => isStillThere() && dispatch(action));
      else dispatch(action);
    }
  });
  const follow = useStable((path: string, title: string) => {
    const parsed = parseDeeplinkPath(path);
    if (parsed) lead(parsed, title);
  });

  /** The phone may have ended the app while a customer looked for a code in the mail app, and finished on the log-in page. */
  const signIn = async (url: string) => {
    const { session, network } = getState();
    if (session.authorized || !network.isOnline || !(await isFirstAnswer(url))) return;
    dispatch(auth0UniversalLoginAction(getState().deviceSettings.deviceUniqueId, Auth0Prompt.LOGIN));
  };

  const open = useStable((url: string) => {
    const link = new URLSearchParams(url.split('?')[1]);
    if (!link.get('+clicked_branch_link')) {
      // The way back from the log-in page leads into the app, too.
      signIn(url).catch(() => {});
      return;
    }
    const path = link.get('$deeplink_path') ?? '';
    trackBranchDeepLink({
      deep_link_path: parseDeeplinkPath(path)?.base,
      deep_link_source: link.get('~channel') ?? false,
      deep_link_medium: link.get('~feature') ?? false,
      deep_link_campaign: link.get('~campaign') ?? false,
    });
    if (canOpen) follow(path, link.get('$marketing_title') ?? '');
    else dispatch(setBranchParamDeepLinkPathAction(path));
  });

  useEffect(() => onOpenedLink(open).remove, [open]);
  useEffect(() => (canOpen ? deepLinkEvents.add(path => lead(path, '')).remove : undefined), [canOpen, lead]);
  useEffect(() => {
    if (!canOpen || !cached) return;
    dispatch(setBranchParamDeepLinkPathAction());
    follow(cached, '');
  }, [cached, dispatch, follow, canOpen]);
}
