import { UTC } from './clocks';
import { getPreference, type PreferenceList } from './commonUtils/preferences';
import { DEFAULT_TOBACCO_AGE_LIMIT, TobaccoLoyaltyPreference } from './constants';
import { readDate, readStrictly } from './dates';
import { getErrorMessage } from './errorMessages';
import { trueNow } from './phoneClock';
import type { Sent } from './sent';

/** Nobody younger may be a customer of the app. */
const YOUNGEST_CUSTOMER = 13;

/** A day of the calendar, the same wherever the phone travels: "1990-05-14". */
export type Day = string;

type MaybeDay = Day | null | undefined;

const yearsAgo = (years: number): Day => trueNow().plus(-years, 'year').format('YYYY-MM-DD');

/** From the first moment of the birthday on. */
export const isOverAge = (birthdate: MaybeDay, years: number): boolean => !!birthdate && birthdate <= yearsAgo(years);

export const isOldEnough = (birthdate: MaybeDay): boolean => isOverAge(birthdate, YOUNGEST_CUSTOMER);

/** The birthday of somebody who is just old enough. */
export const getLatestBirthday = () => yearsAgo(YOUNGEST_CUSTOMER);

export function getTobaccoAgeLimit(preferences: PreferenceList): number {
  const limit = getPreference(preferences, TobaccoLoyaltyPreference.MINIMUM_AGE);
  return Number(limit) || DEFAULT_TOBACCO_AGE_LIMIT;
}

const getErrorMessageTobaccoAgeLimit = (age: number): string =>
  `Tobacco offers require that you are at least ${age} years old`;

type BirthdayFault = { isTobaccoWanted: boolean; preferences: PreferenceList };

/** What is wrong with the birthday of a customer; tobacco offers ask for more years than the app. */
export function findBirthdayFault(birthdate: MaybeDay, { isTobaccoWanted, preferences }: BirthdayFault) {
  const limit = getTobaccoAgeLimit(preferences);
  if (isTobaccoWanted && !isOverAge(birthdate, limit)) return getErrorMessageTobaccoAgeLimit(limit);
  return !isOldEnough(birthdate) && getErrorMessage('underageForApp');
}

/** As the gateway sends it, the month by its name. */
export type SentBirthday = Sent<{ birthDay: string | number; birthMonth: string; birthYear: string | number }>;

const readBirthday = ({ birthDay, birthMonth, birthYear }: SentBirthday) =>
  readStrictly(`${birthYear} ${birthMonth} ${birthDay}`, 'YYYY MMMM D', UTC);

export function createBirthdate(parts: SentBirthday): Day | undefined {
  const birthday = readBirthday(parts);
  return birthday.isValid ? birthday.format('YYYY-MM-DD') : undefined;
}

/** "January 5, 1990" */
export function createStringBirthdate(parts: SentBirthday): string | undefined {
  const birthday = readBirthday(parts);
  return birthday.isValid ? birthday.format('MMMM D, YYYY') : undefined;
}

/** For the account: 5, "January", 1990. */
export function toBirthday(birthdate: MaybeDay) {
  const birthday = readDate(birthdate ?? null, UTC);
  if (!birthday.isValid) return undefined;
  return {
    birthDay: Number(birthday.format('D')),
    birthMonth: birthday.format('MMMM'),
    birthYear: Number(birthday.format('YYYY')),
  };
}

/** For the age verification: "5", "JANUARY", "1990". */
export function convertDateToObject(birthdate: MaybeDay) {
  const birthday = toBirthday(birthdate);
  return (
    birthday && {
      birthDay: String(birthday.birthDay),
      birthMonth: birthday.birthMonth.toUpperCase(),
      birthYear: String(birthday.birthYear),
    }
  );
}

/** The day as a time, for servers that want one: noon, which is on that day on every clock in the country. */
export const toIsoTime = (day: Day) => `${day}T12:00:00.000Z`;
