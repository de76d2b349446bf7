import { convertDateToObject } from '#/foundation/age';
import { APP_VERSION } from '#/foundation/config';
import { CONTENT_TYPE } from '#/foundation/constants';
import type { getVerifyAgeUrlAction, VerifyAgeReply } from '#/state/actions/account/ageVerification';
import { putWithAuthorization, putWithoutAuthorization } from '#/state/services/apiClient';
import { ACCOUNT } from './customerAccount';

type AgeCheck = Pick<ReturnType<typeof getVerifyAgeUrlAction>, 'isLoggedIn' | 'customerID' | 'birthdate'>;

/** The page of the outside service that looks at the customer's ID. */
export function getVerifyAgeUrl({ isLoggedIn, customerID, birthdate }: AgeCheck) {
  const put = isLoggedIn ? putWithAuthorization : putWithoutAuthorization;
  return put<VerifyAgeReply>({
    url: `${ACCOUNT}/age/verify/url`,
    headers: {
      'Content-Type': CONTENT_TYPE,
      'VRK-ruvoAppVersion': APP_VERSION,
      ...(customerID && { 'vrk-customerId': customerID }),
    },
    body: convertDateToObject(birthdate),
  });
}
