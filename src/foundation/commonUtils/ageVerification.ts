/*
 * Decides from a customer's verification which tobacco texts and links to show. The method tells
 * how the age was checked and the status whether that succeeded; most answers need both. A null or
 * absent verification counts as not verified.
 */
import { VerificationMethod, VerificationStatus } from '../constants';

export type AgeVerification = { verificationMethod?: string | null; verificationStatus?: string | null };

type MaybeVerification = AgeVerification | null | undefined;

const { VERATAD_VERIFIED, SELF_VERIFIED } = VerificationMethod;

const isVerified = (verification: MaybeVerification) =>
  verification?.verificationStatus === VerificationStatus.VERIFIED;

/**
 * The status is left out on purpose of the test: a customer whose check is still unverified sees
 * the opt-in too.
 */
export const isTobaccoOptInVisible = (verification: MaybeVerification): boolean =>
  verification?.verificationMethod === VERATAD_VERIFIED || verification?.verificationMethod === SELF_VERIFIED;

export const isUserAgeSelfVerified = (verification: MaybeVerification): boolean =>
  verification?.verificationMethod === SELF_VERIFIED && isVerified(verification);

export const isVeratadVerified = (verification: MaybeVerification): boolean =>
  verification?.verificationMethod === VERATAD_VERIFIED && isVerified(verification);

/**
 * A customer who vouched for their own age keeps the link even when verified; UNVERIFIED brings it
 * up for whatever method.
 */
export const shouldShowVerifyAgeLink = (verification: MaybeVerification): boolean =>
  isUserAgeSelfVerified(verification) || verification?.verificationStatus === VerificationStatus.UNVERIFIED;

const VERIFIED_TEXT = 'Receive Tobacco Bonus Offers in the App';
const VERIFY_TEXT =
  'Take 2 minutes to verify your age to continue to receive and unlock more Tobacco Bonus Offers. Plus, get access to Age Restricted products.';
const VERIFY_FOR_COFFEE_TEXT =
  'Take 2 minutes to verify your age and get a Free Hot Coffee Bonus Offer*. Plus, continue to receive and unlock more Tobacco Bonus Offers, and get access to Age Restricted products.';

export function verifyAgeHeaderText(
  verification: MaybeVerification,
  isOfferEnabled: boolean,
  offerText?: string | null,
): string {
  if (isVeratadVerified(verification)) return VERIFIED_TEXT;
  const isInvited = isOfferEnabled && verification?.verificationMethod === SELF_VERIFIED;
  // Only null or undefined falls back to the coffee text. An empty `offerText` is returned as it
  // is and leaves the header blank.
  return isInvited ? (offerText ?? VERIFY_FOR_COFFEE_TEXT) : VERIFY_TEXT;
}
