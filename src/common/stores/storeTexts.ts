/** "SOUTH MAIN ST." reads "South Main St". */
export const toStartCase = (text: string | null | undefined): string =>
  (text ?? '')
    .toLowerCase()
    .replace(/['’]/g, '')
    .split(/[^\p{L}\p{N}]+/u)
    .map(word => word.charAt(0).toUpperCase() + word.slice(1))
    .join(' ')
    .trim();

export const formatMiles = (miles: number) => `${miles} mi`;
