import { isOldEnough, toBirthday, toIsoTime } from '#/foundation/age';
import { isPhoneNumberValid, validateRewardNumber } from '#/foundation/cardValidationHelpers';
import { API_HOST_MG, APP_VERSION } from '#/foundation/config';
import { APPLICATION_SOURCE, CONTENT_TYPE, Preferences } from '#/foundation/constants';
import { getDigits } from '#/foundation/formatters';
import type { Sent } from '#/foundation/sent';
import type { CreateAccountReply, CustomerDetails, CustomerDetailsStep2 } from '#/state/actions/account/registration';
import { unauthPostWithAuthorization } from '#/state/services/apiClient';
import { ACCOUNT } from './customerAccount';
import { toTobaccoAnswer } from './preferences';

const headers = { 'Content-Type': CONTENT_TYPE, 'VRK-ruvoAppVersion': APP_VERSION };

/** Whoever goes on in spite of a wrong entry goes on without it. */
function describeOptional({ phoneNumber, birthdate, gender, rewardCardId }: CustomerDetailsStep2) {
  return {
    ...(gender && { gender }),
    ...(isPhoneNumberValid(phoneNumber) && { phoneNumber: getDigits(phoneNumber) }),
    ...(rewardCardId && !validateRewardNumber(rewardCardId) && { rewardCardId }),
    ...(birthdate && isOldEnough(birthdate) && { birthdate: toIsoTime(birthdate), ...toBirthday(birthdate) }),
  };
}

export const createAccount = (
  { customerDetailsStep1, customerDetailsStep2: details }: CustomerDetails,
  isSocialAccount = false,
) =>
  unauthPostWithAuthorization<CreateAccountReply>({
    url: isSocialAccount ? `${ACCOUNT}/social` : ACCOUNT,
    headers,
    body: {
      ...customerDetailsStep1,
      ...describeOptional(details),
      tobaccoOffers: details.tobaccoOffers,
      canAccessAgeRestrictedProducts: details.canAccessAgeRestrictedProducts,
      preferences: [
        { preferenceCategory: Preferences.COMMUNICATIONPREFERENCE, description: details.communicationPreference },
        {
          preferenceCategory: Preferences.TOBACCOLOYALTYPREFERENCE,
          description: toTobaccoAnswer(details.tobaccoOffers).verificationResponse,
        },
      ],
      verifications: [toTobaccoAnswer(details.tobaccoOffers)],
      signUpPreference: Preferences.UNKNOWN,
      userName: '',
      applicationSource: APPLICATION_SOURCE,
      ruvoAssociate: false,
    },
  });

/** Sends the letter again whose link makes the account active. */
export const resendEmail = (customerID: string | null) =>
  unauthPostWithAuthorization({
    url: `${ACCOUNT}/email-resend`,
    headers: { 'Content-Type': CONTENT_TYPE, ...(customerID && { 'vrk-customerId': customerID }) },
  });

export const postVerifyEmail = (email: string) =>
  unauthPostWithAuthorization<Sent<{ emailFound: boolean }>>({
    url: `${API_HOST_MG}/social/verify`,
    headers,
    body: { email },
    needsBody: true,
  });
