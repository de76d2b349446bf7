/** Groups of four, with a blank after each whole one. */
export const formatCardNumber = (value: unknown): string => (value ? String(value).replace(/\S{4}/g, '$& ') : '');
