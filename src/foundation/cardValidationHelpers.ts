// What the card and address forms check before they send anything. Functions named "validate…" answer whether the input is
// at fault: their answer is the error flag of the field.

import { type BrandKey, isCardExpiryValid, readCardNumber, setCardLengths } from '#/platform/cardValidator';
import { REWARD_CARD_LENGTH } from './constants';
import { type ApiError, ErrorDisplayType } from './errors';
import { getDigits } from './formatters';
import { trueNow } from './phoneClock';

type MaybeText = string | null | undefined;

const SHORT_NAMES: Readonly<Record<BrandKey, string>> = {
  visa: 'Visa',
  mastercard: 'MasterCard',
  'american-express': 'AmeX',
  discover: 'Discover',
  'diners-club': 'DinersClub',
  jcb: 'JCB',
};

/** The gateway lists the brands that it supports by their long names. */
const LONG_NAMES = { ...SHORT_NAMES, 'american-express': 'American Express' };

/** Empty while the digits leave the brand open. */
export function findCardType(number: MaybeText, isLongName = false): string {
  const { brand } = readCardNumber(number ?? '');
  if (!brand) return '';
  return (isLongName ? LONG_NAMES : SHORT_NAMES)[brand];
}

export const updateVisaCardConfiguration = () => setCardLengths('visa', [13, 16, 18, 19]);

const isNumber = (text: string) => /^\d+$/.test(text);

export const validateCardNumber = (number: MaybeText): boolean => !readCardNumber(number ?? '').isValid;

export const validateExpiryDate = (month: MaybeText, year: MaybeText): boolean =>
  !isCardExpiryValid(month ?? '', year ?? '', new Date(trueNow().ms));

export function validateCVV(cardNumber: MaybeText, cvv: MaybeText): boolean {
  const length = findCardType(cardNumber) === SHORT_NAMES['american-express'] ? 4 : 3;
  return !isNumber(cvv ?? '') || cvv?.length !== length;
}

export const validateZip = (zip: MaybeText): boolean => !/^(?:\d{5}|\d{9})$/.test(zip ?? '');

export const validateMandatoryField = (value: unknown): boolean => !value;

/** A customer without a card leaves the number empty. */
export const validateRewardNumber = (number: MaybeText): boolean =>
  Boolean(number) && (!isNumber(number ?? '') || number?.length !== REWARD_CARD_LENGTH);

/** True, unlike the others, for a number that will do: ten digits in whatever form. */
export const isPhoneNumberValid = (text: MaybeText): boolean => /^[1-9]\d{9}$/.test(getDigits(text));

const STATES =
  'AL AK AZ AR CA CO CT DC DE FL GA HI ID IL IN IA KS KY LA ME MD MA MI MN MS MO MT NE NV NH NJ NM NY NC ND OH OK OR PA RI SC SD TN TX UT VT VA WA WV WI WY';

export const getStatesList = () => STATES.split(' ').map(state => ({ label: state, value: state }));

const BLOCKED_CARD_TEXT = 'There is an error with one or more of your cards below.';

/** The banner over a list in which a gift card is locked. */
export const blockedCardError: ApiError = {
  error: BLOCKED_CARD_TEXT,
  description: BLOCKED_CARD_TEXT,
  messageDescription: BLOCKED_CARD_TEXT,
  displayType: ErrorDisplayType.BANNER,
};
