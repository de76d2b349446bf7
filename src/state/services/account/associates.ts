import { type Day, toIsoTime } from '#/foundation/age';
import { CONTENT_TYPE } from '#/foundation/constants';
import type { AssociateStatusReply, LinkAssociateReply } from '#/state/actions/account/associates';
import { getWithAuthorization, postWithAuthorization } from '#/state/services/apiClient';
import { withStoredCredentials } from '#/state/services/session/storedCredentials';
import { ACCOUNT } from './customerAccount';

const url = `${ACCOUNT}/associate`;

export const getAssociateStatus = () =>
  withStoredCredentials(({ deviceId }) =>
    getWithAuthorization<AssociateStatusReply>({
      url,
      headers: { 'Content-Type': CONTENT_TYPE, ...(deviceId && { 'VRK-deviceID': deviceId }) },
    }),
  );

export const linkAssociate = (associateId: string, lastName: string, birthday: Day) =>
  withStoredCredentials(({ customerId }) =>
    postWithAuthorization<LinkAssociateReply>({
      url,
      headers: { 'Content-Type': CONTENT_TYPE },
      body: { associateId, lastName, dateOfBirth: toIsoTime(birthday), customerId },
      needsBody: true,
    }),
  );
