export const toCents = (dollars: number) => Math.round(dollars * 100);

/** In dollars, without parts of a cent. */
export const roundToCents = (dollars: number) => toCents(dollars) / 100;
