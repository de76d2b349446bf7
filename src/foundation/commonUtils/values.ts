type Empty = null | undefined | '';

export const isNullOrUndefined = (value: unknown): value is null | undefined => value === null || value === undefined;

/** Empty texts and lists count as missing, also a list whose elements have no text; 0, false and records don't. */
export const isNullOrUndefinedOrZeroLength = (value: unknown): value is Empty =>
  isNullOrUndefined(value) || ((typeof value === 'string' || Array.isArray(value)) && String(value) === '');

/** Servers write a missing text as "null" too. */
export const isNullOrUndefinedOrStringNull = (text: string | null | undefined): boolean =>
  isNullOrUndefinedOrZeroLength(text) || text.trim().toLowerCase() === 'null';

export const isNotUndefined = <Value>(value: Value | undefined): value is Value => value !== undefined;
export const isNotNull = <Value>(value: Value | null): value is Value => value !== null;

export const checkIfValueIsFunction = (value: unknown): value is (...parts: never[]) => unknown =>
  typeof value === 'function';
export const isValidFunction = checkIfValueIsFunction;

/** Something whose fields can be looked at, such as a failure of which nothing else is known. */
export const isRecord = (value: unknown): value is Readonly<Record<string, unknown>> =>
  typeof value === 'object' && value !== null;

export const checkIfNumber = (value: unknown): value is number => typeof value === 'number' && Number.isFinite(value);

export function getValidNumber(value: unknown): number {
  if (checkIfNumber(value)) return value;
  const whole = Number.parseInt(String(value), 10);
  return checkIfNumber(whole) ? whole : 0;
}

export const isEmptyFormValues = (values: Readonly<Record<string, unknown>> | Empty): boolean =>
  Object.values(values || {}).includes('');

/** Reads deep into a record that may be incomplete. Only a getter that throws gives the fallback. */
export function safeGet<Value, Fallback = null>(read: () => Value, fallback?: Fallback): Value | Fallback | null {
  try {
    return read();
  } catch {
    return fallback || null;
  }
}
