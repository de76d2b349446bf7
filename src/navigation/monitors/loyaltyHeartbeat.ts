import { API_HOST_MG, APP_VERSION } from '#/foundation/config';
import { API_REQUEST_TIMEOUT } from '#/foundation/constants';
import { getWithAuthorizationAndHeaders } from '#/state/services/apiClient';

const WELL = [200, 204];

/** Tells when the loyalty service answers again. A failure says nothing new, and nothing of it is written down. */
export const loyaltyBreakerHeartbeat = (tellRecovered: () => void) =>
  getWithAuthorizationAndHeaders({
    url: `${API_HOST_MG}/customer/rewards/pointsExpiry`,
    headers: { 'VRK-ruvoAppVersion': APP_VERSION },
    timeout: API_REQUEST_TIMEOUT,
  }).subscribe({
    next: ({ headers, status }) => {
      const breaker = headers.get('x-circuit-breaker-loyalty')?.toLowerCase() ?? '';
      if (breaker === 'closed' || (breaker !== 'open' && WELL.includes(status))) tellRecovered();
    },
    error: () => {},
  });
