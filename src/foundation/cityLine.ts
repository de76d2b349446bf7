type Part = string | null | undefined;

/** "Larkmoor, KS 67496"; what is unknown is left out. */
export const cityLine = ({ city, state, zip }: { city?: Part; state?: Part; zip?: Part }) =>
  [city, [state, zip].filter(Boolean).join(' ')].filter(Boolean).join(', ');
