import { API_HOST_MG } from '#/foundation/config';
import { CONTENT_TYPE } from '#/foundation/constants';
import type { Sent } from '#/foundation/sent';
import type { SocialEnrollmentsReply, SocialIdentity } from '#/state/actions/account/signIn';
import { getWithAuthorization, postWithAuthorization } from '#/state/services/apiClient';

const headers = { 'Content-Type': CONTENT_TYPE };

export const getSocialEnrollments = () =>
  getWithAuthorization<SocialEnrollmentsReply>({ url: `${API_HOST_MG}/social/enrollments` });

export const unlinkSocialEnrollment = (identity: SocialIdentity) =>
  postWithAuthorization({
    url: `${API_HOST_MG}/social/unlink`,
    headers,
    body: { social_identities: [identity] },
  });

/** Both are pages of the identity provider. */
export const getChangePasswordUrl = () =>
  postWithAuthorization<Sent<{ changePasswordLink: string }>>({
    url: `${API_HOST_MG}/changePassword`,
    headers,
  });

export const getEnableMfaUrl = () =>
  postWithAuthorization<Sent<{ mfaEnrollmentLink: string }>>({ url: `${API_HOST_MG}/mfaenrollment`, headers });
