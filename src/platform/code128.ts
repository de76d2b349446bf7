// Code 128, the barcode that every register reads: bars and gaps by turns, each one to four modules wide.

/** The widths of every symbol, by its number. */
const SYMBOLS =
  `212222 222122 222221 121223 121322 131222 122213 122312 132212 221213 221312 231212 112232 122132 122231
  113222 123122 123221 223211 221132 221231 213212 223112 312131 311222 321122 321221 312212 322112 322211 212123 212321
  232121 111323 131123 131321 112313 132113 132311 211313 231113 231311 112133 112331 132131 113123 113321 133121 313121
  211331 231131 213113 213311 213131 311123 311321 331121 312113 312311 332111 314111 221411 431111 111224 111422 121124
  121421 141122 141221 112214 112412 122114 122411 142112 142211 241211 221114 413111 241112 134111 111242 121142 121241
  114212 124112 124211 411212 421112 421211 212141 214121 412121 111143 111341 131141 114113 114311 411113 411311 113141
  114131 311141 411131 211412 211214 211232 2331112`.split(/\s+/);

const STOP = 106;
/** Where the text begins and where it changes over. Digits can stand two in a symbol, which halves a card number. */
const START = { single: 104, pair: 105 };
const CHANGE = { single: 100, pair: 99 };

const readSymbols = (run: string) =>
  run.length > 1 ? Array.from(run.matchAll(/../g), ([pair]) => Number(pair)) : [run.charCodeAt(0) - 32];

function toSymbols(text: string) {
  const symbols: number[] = [];
  let current: keyof typeof START | undefined;
  // Fewer than four digits are not worth the change.
  for (const run of text.match(/(?:\d\d){2,}|./g) ?? []) {
    const kind = run.length > 1 ? 'pair' : 'single';
    if (kind !== current) symbols.push((current ? CHANGE : START)[kind]);
    current = kind;
    symbols.push(...readSymbols(run));
  }
  const checksum = symbols.reduce((sum, symbol, place) => sum + symbol * Math.max(place, 1), 0) % 103;
  return [...symbols, checksum, STOP];
}

/** The widths of bar, gap, bar and so on. Nothing for a text that is empty or holds more than plain letters and signs. */
export const encodeCode128 = (text: string): number[] =>
  /^[ -~]+$/.test(text) ? toSymbols(text).flatMap(symbol => Array.from(SYMBOLS[symbol] ?? '', Number)) : [];
