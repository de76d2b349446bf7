import { API_HOST_MG } from '#/foundation/config';
import type { OrderingSummaryReply } from '#/state/actions/tracking/orderingSummary';
import { getWithAuthorization } from '#/state/services/apiClient';

export const getOrderingSummary = () =>
  getWithAuthorization<OrderingSummaryReply>({ url: `${API_HOST_MG}/orders/summary` });
