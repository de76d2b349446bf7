// What people type into a form, as the server takes it.

import { isPhoneNumberValid } from './cardValidationHelpers';

const LOCAL_FIRST = "[\\w\\-!#$%&'*+/=?^{|}~]";
const LOCAL = "[\\w\\-!#$%&'*+/=?^`{|}~]";
const EMAIL = new RegExp(`^${LOCAL_FIRST}(?:\\.?${LOCAL})*@[a-z\\d](?:-*\\.?[a-z\\d])*\\.[a-z](?:-?[a-z\\d])+$`, 'i');

export const validateEmail = (text: string): boolean => EMAIL.test(text);

/** Phones write the apostrophe of O’Brien as printers do, and the chain's registers don't know that one. */
export const cleanName = (text: string): string => text.trim().replace(/[‘’]/g, "'");

export const findNameFault = (text: string, name: string) => !cleanName(text) && `Enter your ${name}.`;

const NAME = /^(?:[\p{L}\p{M}\d]*['’. -]){0,4}[\p{L}\p{M}\d]*$/u;

/** Letters of any language, digits, and up to four of the signs that stand between them, as in O’Brien-Smith. */
export const validateNameCharacters = (text: string): boolean => text !== '' && NAME.test(text);

/** An empty field is no fault: a phone number is never required. */
export const findPhoneFault = (text: string) =>
  text !== '' && !isPhoneNumberValid(text) && 'Please enter a valid phone number.';
