import { getPreference, type PreferenceList } from './commonUtils/preferences';
import { DEFAULT_TOBACCO_AGE_LIMIT, TobaccoLoyaltyPreference } from './constants';
import { type DateInput, now, readDate, readStrictly } from './dates';
import { getErrorMessage } from './errorMessages';
import type { Sent } from './sent';

/** Nobody younger may be a customer of the app. */
const YOUNGEST_CUSTOMER = 13;

/** From the first moment of the birthday on. */
export const isOverAge = (birthdate: DateInput, years: number): boolean =>
  readDate(birthdate ?? null) < now().plus(-years, 'year');

export const isOldEnough = (birthdate: DateInput): boolean =>
  readDate(birthdate ?? null) <= now().plus(-YOUNGEST_CUSTOMER, 'year');

/** The birthday of somebody who is just old enough: "2013-05-02". */
export const getLatestBirthday = (): string => now().plus(-YOUNGEST_CUSTOMER, 'year').format('YYYY-MM-DD');

export function getTobaccoAgeLimit(preferences: PreferenceList): number {
  const limit = getPreference(preferences, TobaccoLoyaltyPreference.MINIMUM_AGE);
  return Number(limit) || DEFAULT_TOBACCO_AGE_LIMIT;
}

const getErrorMessageTobaccoAgeLimit = (age: number): string =>
  `Tobacco offers require that you are at least ${age} years old`;

type BirthdayFault = { isTobaccoWanted: boolean; preferences: PreferenceList };

/** What is wrong with the birthday of a customer; tobacco offers ask for more years than the app. */
export function findBirthdayFault(birthdate: DateInput, { isTobaccoWanted, preferences }: BirthdayFault) {
  const limit = getTobaccoAgeLimit(preferences);
  if (isTobaccoWanted && !isOverAge(birthdate, limit)) return getErrorMessageTobaccoAgeLimit(limit);
  return !isOldEnough(birthdate) && getErrorMessage('underageForApp');
}

/** As the gateway sends it, the month by its name. */
export type SentBirthday = Sent<{ birthDay: string | number; birthMonth: string; birthYear: string | number }>;

const readBirthday = ({ birthDay, birthMonth, birthYear }: SentBirthday) =>
  readStrictly(`${birthYear} ${birthMonth} ${birthDay}`, 'YYYY MMMM D');

/** Midnight on the phone's clock. */
export function createBirthdate(parts: SentBirthday): Date | undefined {
  const birthday = readBirthday(parts);
  return birthday.isValid ? new Date(birthday.ms) : undefined;
}

/** "January 5, 1990" */
export function createStringBirthdate(parts: SentBirthday): string | undefined {
  const birthday = readBirthday(parts);
  return birthday.isValid ? birthday.format('MMMM D, YYYY') : undefined;
}

/** For the account: 5, "January", 1990. */
export function toBirthday(birthdate: DateInput) {
  const birthday = readDate(birthdate ?? null);
  if (!birthday.isValid) return undefined;
  return {
    birthDay: Number(birthday.format('D')),
    birthMonth: birthday.format('MMMM'),
    birthYear: Number(birthday.format('YYYY')),
  };
}

/** For the age verification: "5", "JANUARY", "1990". */
export function convertDateToObject(birthdate: DateInput) {
  const birthday = toBirthday(birthdate);
  return (
    birthday && {
      birthDay: String(birthday.birthDay),
      birthMonth: birthday.birthMonth.toUpperCase(),
      birthYear: String(birthday.birthYear),
    }
  );
}
