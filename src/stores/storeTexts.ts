/** "SOUTH MAIN ST." reads "South Main St". */
export const toStartCase = (text: string | null | undefined): string =>
  (text ?? '')
    .toLowerCase()
    .replace(/['’]/g, '')
    .split(/[^\p{L}\p{N}]+/u)
    .map(word => word.charAt(0).toUpperCase() + word.slice(1))
    .join(' ')
    .trim();

/** "6AM - 10PM | RUVO #571", or what there is of it. */
export const headline = (hours: string, label: string) => [hours, label].filter(Boolean).join(' | ');

export const formatMiles = (miles: number) => `${miles} mi`;

export const NO_ORDERS_NOW = 'You can’t order from this store right now.';
