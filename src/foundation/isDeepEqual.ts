/**
 * Compares two values by content, going down through lists, maps and plain records. An instance of
 * another class, such as a Date, equals only itself.
 */
const isPlain = (value: unknown): value is Readonly<Record<string, unknown>> =>
  typeof value === 'object' && value !== null && [Object.prototype, null].includes(Object.getPrototypeOf(value));

/** Compares records, lists and maps field by field, and everything else, functions among it, by identity. */
export function isDeepEqual(one: unknown, other: unknown): boolean {
  // NaN equals itself here, while 0 and -0 differ.
  if (Object.is(one, other)) return true;
  if (Array.isArray(one) && Array.isArray(other)) {
    return one.length === other.length && one.every((item, index) => isDeepEqual(item, other[index]));
  }
  // Entries are compared as lists, so their order counts.
  if (one instanceof Map && other instanceof Map) return isDeepEqual([...one], [...other]);
  if (!isPlain(one) || !isPlain(other)) return false;
  // With equal counts, finding each key in the other record rules out extra ones; { a: undefined }
  // and { b: undefined } differ.
  const keys = Object.keys(one);
  return (
    keys.length === Object.keys(other).length && keys.every(key => key in other && isDeepEqual(one[key], other[key]))
  );
}
