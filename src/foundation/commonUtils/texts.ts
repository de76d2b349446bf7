import { HTTP_SCHEME } from '../config';
import { checkIfNumber } from './values';

export const getFormattedPoints = (points: number | string): string => Number(points).toLocaleString();

export const getRoundOfNumber = (value: number | string): string =>
  checkIfNumber(value) ? value.toFixed(2) : Number(value).toLocaleString();

export const divideHalfAvailablePoint = (points: number | string | null | undefined): number =>
  Math.floor(Number(points) / 2) || 0;

export const removeLeadingZeros = <Text extends string | null | undefined>(text: Text) =>
  text ? text.replace(/^0+/, '') : text;

export const numbersOnly = (text: string): string => text.replace(/[^0-9]/g, '');
export const numbersAndTextOnly = (text: string): string => text.replace(/[^0-9A-Za-z]/g, '');

export const parseZipCode = <Value>(value: Value) => (typeof value === 'string' ? value.slice(0, 5) : value);

const SYMBOLS_AND_EMOJI = /[\u2011-\u26FF\u2700-\u27BF\uE000-\uF8FF\u{1F000}-\u{1F7FF}\u{1F910}-\u{1F9FF}]/gu;

export const maskPromoCode = (code: unknown): string => String(code).replace(SYMBOLS_AND_EMOJI, '').replace(/\s/g, '');

/** Servers send some colours without their "#". */
export const fixColor = (color: string): string => (/^(?:[\da-f]{3}|[\da-f]{6})$/i.test(color) ? `#${color}` : color);

/** Takes the first such element out of the list itself. */
export function popByValue<Value>(list: Value[], value: Value): Value | undefined {
  const index = list.indexOf(value);
  return index < 0 ? undefined : list.splice(index, 1)[0];
}

export const cacheBuster = (): string => `${Date.now()}-${Math.floor(Math.random() * 10000)}`;

type PickerEntry = { label: string; value: string };

export const getQuantityArrayRange = (min: number, max: number): PickerEntry[] =>
  Array.from({ length: Math.max(0, max - min + 1) }, (_, index) => {
    const quantity = String(min + index);
    return { label: quantity, value: quantity };
  });

/** A web address as images have it; nothing after the scheme's first character is tested. */
export const isValidImageSource = (source: unknown): source is string =>
  typeof source === 'string' && /https?:[\w\s/|.()+%@$'&,-]/.test(source);
export const validImageUri = isValidImageSource;
export const isValidCitrusAdImage = isValidImageSource;

/** Servers still write some addresses with the plain scheme, which only a sandbox speaks. */
export const replaceHttpWithHttps = (url?: string | null): string => (url ?? '').replace('http://', HTTP_SCHEME);
