import { API_HOST_MG } from '#/foundation/config';
import { ApiTimeout } from '#/foundation/constants';
import type { OrderingSummaryReply } from '#/state/actions/tracking/orderingSummary';
import { getWithAuthorization } from '#/state/services/apiClient';

export const getOrderingSummary = () =>
  getWithAuthorization<OrderingSummaryReply>({
    url: `${API_HOST_MG}/orders/summary`,
    timeout: ApiTimeout.THIRTY_SECONDS,
  });
