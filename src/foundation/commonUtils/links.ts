import { type Destination, navigateAction, type ResetAction, resetAction, to } from '#/router/actions';
import type { RouteName } from '#/router/routeNames';
import type { RouteParams } from '#/router/types';

/** Shows a tab's screen with nothing left above the tabs. */
export const resetTabBarAndNavigateToTabScreen = (routeName: RouteName, params?: RouteParams): ResetAction =>
  resetAction(0, [
    navigateAction({
      ...to('Tabs'),
      action: navigateAction(to(routeName, params)),
    }),
  ]);

/** A page of the web, inside the app. */
export const webPage = (url?: string | null, params?: RouteParams): Destination => ({
  routeName: 'WebView',
  key: `WebView-${url}`,
  params: { url, ...params },
});

export type DeeplinkPath = { base: string; query?: Record<string, string> };

/** Nothing for a text whose percent signs make no sense. */
function decode(text: string) {
  try {
    return decodeURIComponent(text);
  } catch {
    return undefined;
  }
}

function parseQuery(text: string): Record<string, string> | undefined {
  const pairs = text.split('&').flatMap(pair => {
    const [key = '', value = ''] = pair.split('=').map(part => decode(part.trim()));
    return key && value ? [[key, value]] : [];
  });
  return pairs.length > 0 ? Object.fromEntries(pairs) : undefined;
}

/** Reads "rewards&&offerId=12&from=mail", the path of a tapped link. */
export function parseDeeplinkPath(path: unknown): DeeplinkPath | null {
  if (typeof path !== 'string') return null;
  const [first = '', second = ''] = path.split('&&');
  const base = first.trim();
  if (!base) return null;
  const query = parseQuery(second);
  return { base: decode(base) ?? base, ...(query && { query }) };
}
