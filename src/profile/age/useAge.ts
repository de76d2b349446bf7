import { type Day, getTobaccoAgeLimit, isOverAge } from '#/foundation/age';
import {
  getAgeVerifiedTobaccoOfferEnableText,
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

/** What follows from the customer's age, as far as it is known and proved. */
export function useAge(birthdate: Day | null | undefined) {
  const preferences = useAppSelector(state => state.session.preferences);
  const proof = useAppSelector(state => state.customer.verificationCategory);
  const isOfferOn = isTobaccoLoyaltyAgeVerifyOfferEnable(preferences);
  const isAdult = isOverAge(birthdate, getTobaccoAgeLimit(preferences));
  const invitation = verifyAgeHeaderText(proof, isOfferOn, getAgeVerifiedTobaccoOfferEnableText(preferences));

  return {
    isAdult,
    isVerified: useAppSelector(isAgeVerified),
    isSelfVerified: isUserAgeSelfVerified(proof),
    /** Somebody too young has nothing to prove, and whoever has proved it needn't again. */
    canVerify: !birthdate || (isAdult && !isVeratadVerified(proof)),
    hasBirthday: !!birthdate,
    text: (!birthdate && ADD_BIRTHDAY) || (isAdult ? invitation : TOO_YOUNG),
    canHaveOffers: isAdult && proof?.isTobaccoOptInVisible === true,
    isCoffeeOffered: isOfferOn && proof?.verificationMethod === VerificationMethod.SELF_VERIFIED,
  };
}

export type Age = ReturnType<typeof useAge>;

/** Makes what follows the question for tobacco offers: the outside service's page, and the answer once it says "PASS". */
export function useVerifyAge() {
  const dispatch = useAppDispatch();
  const customerID = useAppSelector(state => state.customer.customerId);
  return (birthdate?: Day) => (isTobaccoWanted: boolean) =>
    getVerifyAgeUrlAction({
      isLoggedIn: true,
      customerID,
      birthdate,
      updateVerificationStatus(status) {
        if (status !== 'PASS') return;
        const after = { shouldLoadCustomerHome: true, shouldLoadCustomerAccount: true };
        dispatch(updateAccountPreferencesAction({ tobaccoloyaltyPreference: isTobaccoWanted }, after));
      },
    });
}
