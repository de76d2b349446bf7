import { openLink } from './links';

/** Web pages, a call, a letter and the map apps. With any other scheme a stranger could start any app with any order. */
const OUTSIDE_SCHEMES = ['http', 'https', 'tel', 'mailto', 'maps', 'geo', 'comgooglemaps', 'waze'];
const schemeOf = (url: string) => url.match(/^([a-z][a-z\d+.-]*):/i)?.[1]?.toLowerCase() ?? '';

export const isWebAddress = (url: string) => ['http', 'https'].includes(schemeOf(url));

/** Like "https://pay.example.com"; empty for what is no page of the web. */
export function originOf(url: string): string {
  try {
    return isWebAddress(url) ? new URL(url).origin : '';
  } catch {
    return '';
  }
}

/** Opens an address that came from a server, a message or a page. Fails when it is of no kind that these may open. */
export async function openOutsideLink(url: string): Promise<void> {
  if (!OUTSIDE_SCHEMES.includes(schemeOf(url))) throw new Error(`Links of the kind "${schemeOf(url)}" stay closed`);
  await openLink(url);
}
