// Knows the brands of credit cards by the digits that their numbers begin with, and which numbers can exist.

export type BrandKey = 'visa' | 'mastercard' | 'american-express' | 'discover' | 'diners-club' | 'jcb';

/** Single beginnings, or the first and the last of a range. */
const STARTS: Readonly<Record<BrandKey, string>> = {
  visa: '4',
  mastercard: '51-55 2221-2720',
  'american-express': '34 37',
  discover: '6011 644-649 65',
  'diners-club': '300-305 36 38-39',
  jcb: '2131 1800 3528-3589',
};

const lengths: Record<BrandKey, readonly number[]> = {
  visa: [16, 18, 19],
  mastercard: [16],
  'american-express': [15],
  discover: [16, 19],
  'diners-club': [14, 16, 19],
  jcb: [16, 17, 18, 19],
};

const BRAND_KEYS = Object.keys(STARTS) as BrandKey[];
const MOST_YEARS_AHEAD = 19;

/** Issuers add lengths now and then. Holds until the app ends. */
export function setCardLengths(brand: BrandKey, accepted: readonly number[]) {
  lengths[brand] = accepted;
}

/** Also while the number is still being typed. */
const beginsLike = (digits: string) => (range: string) => {
  const [first = '', last = first] = range.split('-');
  const typed = digits.slice(0, first.length);
  return first.slice(0, typed.length) <= typed && typed <= last.slice(0, typed.length);
};

/** The last digit follows from the others: every second one counts double, by the sum of its digits. */
function hasCheckDigit(digits: string) {
  const counted = Array.from(digits, Number)
    .reverse()
    .map((digit, place) => (place % 2 ? digit * 2 - (digit > 4 ? 9 : 0) : digit));
  return counted.reduce((sum, digit) => sum + digit, 0) % 10 === 0;
}

/** The brand, where the digits leave but one and can still become a number of it; and whether they are one already. */
export function readCardNumber(text: string): { brand?: BrandKey; isValid: boolean } {
  const digits = text.replace(/[\s-]/g, '');
  if (!/^\d+$/.test(digits)) return { isValid: false };
  const [brand, ...others] = BRAND_KEYS.filter(key => STARTS[key].split(' ').some(beginsLike(digits)));
  if (!brand || others.length > 0) return { isValid: false };

  const isValid = lengths[brand].includes(digits.length) && hasCheckDigit(digits);
  const canGrow = digits.length < Math.max(...lengths[brand]);
  return isValid || canGrow ? { brand, isValid } : { isValid: false };
}

/** A card is good to the end of its last month. */
export function isCardExpiryValid(month: string, year: string, today = new Date()): boolean {
  if (!/^\d{1,2}$/.test(month) || !/^\d{4}$/.test(year)) return false;
  const yearsAhead = Number(year) - today.getFullYear();
  const isMonth = Number(month) >= 1 && Number(month) <= 12;
  const hasPassed = yearsAhead < 0 || (yearsAhead === 0 && Number(month) <= today.getMonth());
  return isMonth && !hasPassed && yearsAhead <= MOST_YEARS_AHEAD;
}
