import type { Middleware } from 'redux';
import { APPLICATION_ACTION, captureSentryBreadcrumb } from '#/foundation/crashReport';
import { getCurrentRoute } from '#/foundation/routeHelpers';
import { logScreenView } from '#/platform/phoneAnalytics';
import type { RootState } from '#/state/storeRef';
import { trackScreenView } from './analytics';
import { segmentTrackScreen } from './customerData';

async function recordScreen(name: string) {
  try {
    await logScreenView({ screen_name: name, screen_class: name });
    trackScreenView({ app_screen_view: name });
    await segmentTrackScreen(name);
  } catch {
    captureSentryBreadcrumb('screenTrackingMiddleware', APPLICATION_ACTION);
  }
}

function followRoute(before: RootState['nav'], after: RootState['nav']) {
  const left = getCurrentRoute(before);
  const entered = getCurrentRoute(after);
  if (!left || !entered) return;
  // The flows have some routes in common: home is another screen once the customer has signed in.
  const isSameFlow = before.index === after.index;
  if (isSameFlow && left.routeName === entered.routeName && left.key === entered.key) return;
  recordScreen(entered.routeName || 'default');
}

/** Each change of the route is one screen view. Nobody who dispatches waits for it. */
export const screenTrackingMiddleware: Middleware<unknown, Pick<RootState, 'nav'>> =
  ({ getState }) =>
  next =>
  action => {
    const { nav: before } = getState();
    const result = next(action);
    const { nav: after } = getState();
    if (after !== before) followRoute(before, after);
    return result;
  };
