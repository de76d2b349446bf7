import { capitalize } from '#/foundation/formatters';

/** "SOUTH MAIN ST." reads "South Main St". */
export const toStartCase = (text: string | null | undefined): string =>
  (text ?? '')
    .replace(/['’]/g, '')
    .split(/[^\p{L}\p{N}]+/u)
    .map(capitalize)
    .join(' ')
    .trim();

export const formatMiles = (miles: number) => `${miles} mi`;
