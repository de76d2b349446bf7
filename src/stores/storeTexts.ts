import type { StoreAddress } from '../state/actions/stores';

/** "SOUTH MAIN ST." reads "South Main St". */
export const toStartCase = (text: string | null | undefined): string =>
  (text ?? '')
    .toLowerCase()
    .replace(/['’]/g, '')
    .split(/[^\p{L}\p{N}]+/u)
    .map(word => word.charAt(0).toUpperCase() + word.slice(1))
    .join(' ')
    .trim();

/** "Larkmoor, KS 67401"; what is unknown is left out. */
export const cityLine = ({ city, state, zip }: Omit<StoreAddress, 'address'> = {}) =>
  [city, [state, zip].filter(Boolean).join(' ')].filter(Boolean).join(', ');

/** "6AM - 10PM | RUVO #571", or what there is of it. */
export const headline = (hours: string, label: string) => [hours, label].filter(Boolean).join(' | ');

export const formatMiles = (miles: number) => `${miles} mi`;
