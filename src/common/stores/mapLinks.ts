/*
 * Builds the links that hand a place to a map app. The Google Maps and Waze builders return
 * undefined when there is nothing to point at, so callers have to check before opening; the one
 * for the phone's own app opens its link itself. Names and addresses are percent-encoded, since a
 * bare "&" would cut the query short.
 */
import { isPosition, type LoosePosition } from '#/foundation/distance';
import { canOpenLink, openLink } from '#/platform/links';
import { phone } from '#/platform/phone';
import { formatAddress, type NormalizedAddress } from './postalAddress';

export const canOpenGoogleMaps = () => canOpenLink('comgooglemaps://');
/**
 * A query that fails counts as Waze not being there.
 */
export const canOpenWazeMaps = () => canOpenLink('waze://').catch(() => false);

export function buildGoogleMapsUrl(coords: LoosePosition, name?: string | null): string | undefined {
  if (!isPosition(coords)) return undefined;
  const label = name ? `(${encodeURIComponent(name)})` : '';
  return `comgooglemaps://?q=${coords.latitude},${coords.longitude}${label}`;
}

export function buildWazeUrl(coords: LoosePosition, address?: NormalizedAddress | null): string | undefined {
  // A valid position wins over the address, which may then be missing altogether.
  if (isPosition(coords)) return `waze://?ll=${coords.latitude},${coords.longitude}&navigate=yes`;
  const text = formatAddress(address);
  return text ? `waze://?q=${encodeURIComponent(text)}&navigate=yes` : undefined;
}

/** Shows a place in the phone's own map app. */
export function navigateToNativeMap({ latitude, longitude }: { latitude: number; longitude: number }, name: string) {
  const place = `${latitude},${longitude}`;
  const label = encodeURIComponent(name);
  const link = phone.os === 'ios' ? `maps://0,0?q=${label}@${place}` : `geo:0,0?q=${place}(${label})`;
  // The result isn't awaited, and a link that can't be opened is ignored without a word to the
  // customer.
  openLink(link).catch(() => {});
}
