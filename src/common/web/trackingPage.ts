import { webPage } from '#/foundation/commonUtils/links';
import type { Navigation } from '#/router/types';

/** Shows where a delivery is. Nothing but a web page opens, whatever the partner sends. */
export function openTrackingPage({ navigate }: Pick<Navigation, 'navigate'>, url: string | null | undefined) {
  if (!url || !/^https?:\/\//i.test(url)) return;
  navigate(webPage(url));
}
