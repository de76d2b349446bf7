import { type Day, getTobaccoAgeLimit, isOverAge } from '#/foundation/age';
import {
  getAgeVerifiedTobaccoOfferEnableText,
  isAgeVerifyNudgeEnabled,
  isTobaccoLoyaltyAgeVerifyOfferEnable,
  isUserAgeSelfVerified,
  isVeratadVerified,
  verifyAgeHeaderText,
} from '#/foundation/commonUtils';
import { VerificationMethod } from '#/foundation/constants';
import { getVerifyAgeUrlAction } from '#/state/actions/account/ageVerification';
import { updateAccountPreferencesAction } from '#/state/actions/account/customerAccount';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { isAgeVerified } from '#/state/reducers/account/customer';

const ADD_BIRTHDAY = 'Add your birthday, then verify your age to unlock access to age restricted products & offers.';
const TOO_YOUNG = 'Take two minutes to verify your age and receive Tobacco Bonus Offers in the App.';

/** As much of a button's text as analytics take. */
const LONGEST_LABEL = 100;

/** What follows from the customer's age, as far as it is known and proved. */
export function useAge(birthdate: Day | null | undefined) {
  const preferences = useAppSelector(state => state.session.preferences);
  const proof = useAppSelector(state => state.customer.verificationCategory);
  const hasTobaccoOffers = useAppSelector(state => state.customer.tobaccoloyaltyPreference === true);
  const isOfferOn = isTobaccoLoyaltyAgeVerifyOfferEnable(preferences);
  const isAdult = isOverAge(birthdate, getTobaccoAgeLimit(preferences));
  const invite = (hasOffer: boolean) =>
    verifyAgeHeaderText(proof, hasOffer, getAgeVerifiedTobaccoOfferEnableText(preferences));

  return {
    isAdult,
    isVerified: useAppSelector(isAgeVerified),
    isSelfVerified: isUserAgeSelfVerified(proof),
    /** Somebody too young has nothing to prove, and whoever has proved it needn't again. */
    canVerify: !birthdate || (isAdult && !isVeratadVerified(proof)),
    hasBirthday: !!birthdate,
    text: (!birthdate && ADD_BIRTHDAY) || (isAdult ? invite(isOfferOn) : TOO_YOUNG),
    /** The invitation as analytics name it, by a switch of their own. */
    eventName: invite(isAgeVerifyNudgeEnabled(preferences)).slice(0, LONGEST_LABEL),
    canHaveOffers: isAdult && proof?.isTobaccoOptInVisible === true,
    isCoffeeOffered: isOfferOn && hasTobaccoOffers && proof?.verificationMethod === VerificationMethod.SELF_VERIFIED,
  };
}

export type Age = ReturnType<typeof useAge>;

/**
 * Makes what follows the question for tobacco offers: the outside service's page, and the answer once it says "PASS". Then the
 * page with this key has done its work.
 */
export function useVerifyAge(closes: string) {
  const dispatch = useAppDispatch();
  const customerID = useAppSelector(state => state.customer.customerId);
  return (birthdate?: Day) => (isTobaccoWanted: boolean) =>
    getVerifyAgeUrlAction({
      isLoggedIn: true,
      customerID,
      birthdate,
      updateVerificationStatus(status) {
        if (status !== 'PASS') return;
        const after = { shouldLoadCustomerHome: true, shouldLoadCustomerAccount: true, closes };
        dispatch(updateAccountPreferencesAction({ tobaccoloyaltyPreference: isTobaccoWanted }, after));
      },
    });
}
