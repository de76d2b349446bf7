/** The same thing with our own code and with the base it is held against. */
export type Pair = { own: number; base: number };

export function median(values: number[]) {
  const sorted = values.toSorted((left, right) => left - right);
  return sorted[Math.floor(sorted.length / 2)] ?? 0;
}

export function describe(pairs: Pair[], unit: string) {
  const own = median(pairs.map(pair => pair.own));
  const base = median(pairs.map(pair => pair.base));
  return `${(own / base).toFixed(2)} × (${own.toPrecision(3)} ${unit} against ${base.toPrecision(3)} ${unit})`;
}
