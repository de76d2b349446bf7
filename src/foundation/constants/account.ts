/** Categories of a customer's preferences, the values of the communication preference, and two remote preference keys. */
export const Preferences = {
  COMMUNICATIONPREFERENCE: 'COMMUNICATIONPREFERENCE',
  TOBACCOLOYALTYPREFERENCE: 'TOBACCOLOYALTYPREFERENCE',
  EMAILPREFERENCE: 'EMAILPREFERENCE',
  PUSHPREFERENCE: 'PUSHPREFERENCE',
  DISPLAYSTORE: 'DISPLAYSTORE',
  ROUNDUPPREFERENCE: 'ROUNDUPPREFERENCE',
  UNKNOWN: 'UNKNOWN',
  BOTH: 'both',
  PUSH: 'push',
  EMAIL: 'email',
  NEITHER: 'neither',
  HOME_MAX_FAVORITES: 'ordering.max.favorites',
  HOME_MAX_RECENTS: 'ordering.max.recents',
} as const;
/**
 * The union of the values, not of the keys: 'both' fits it, 'BOTH' does not. Categories and
 * answers share this one union, so the compiler accepts 'EMAILPREFERENCE' where the answer 'email'
 * is meant.
 */
export type Preferences = (typeof Preferences)[keyof typeof Preferences];

export const DonationRoundupValues = { ACTIVE: 'active', INACTIVE: 'inactive', UNKNOWN: 'unknown' } as const;
export type DonationRoundupValues = (typeof DonationRoundupValues)[keyof typeof DonationRoundupValues];

export const ASSOCIATE_ACCOUNT_LINKED = 'linked';

/**
 * Keys and values differ here: SELF_VERIFIED is 'SELF' and NOT_VERIFIED is 'NONE'. Compare with
 * the constants, since a key's name written out as text matches nothing.
 */
export const VerificationMethod = { VERATAD_VERIFIED: 'VERATAD', SELF_VERIFIED: 'SELF', NOT_VERIFIED: 'NONE' } as const;
export type VerificationMethod = (typeof VerificationMethod)[keyof typeof VerificationMethod];

/**
 * VERIFIED and PASS are two distinct values, so a comparison with one of them doesn't catch the
 * other.
 */
export const VerificationStatus = { UNVERIFIED: 'UNVERIFIED', VERIFIED: 'VERIFIED', PASS: 'PASS' } as const;
export type VerificationStatus = (typeof VerificationStatus)[keyof typeof VerificationStatus];

export const AgeVerificationPurpose = { TOBACCO_ACCESS: 'TOBACCO_AGE' } as const;
export type AgeVerificationPurpose = (typeof AgeVerificationPurpose)[keyof typeof AgeVerificationPurpose];

/**
 * The values repeat the keys, but they are what gets compared, so renaming a key must leave its
 * value alone.
 */
export const TobaccoOfferOwner = { MFG_ALTRIA: 'MFG_ALTRIA', RUVO: 'RUVO' } as const;
export type TobaccoOfferOwner = (typeof TobaccoOfferOwner)[keyof typeof TobaccoOfferOwner];
