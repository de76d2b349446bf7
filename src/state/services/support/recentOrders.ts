/*
 * Loads the customer's recent orders and the orders that help can be asked about, each with a
 * single authorized request.
 */
import { API_HOST_MG } from '#/foundation/config';
import { CONTENT_TYPE } from '#/foundation/constants';
import type { OrderSupportList } from '#/state/actions/support/orderSupport';
import type { RecentOrdersPage } from '#/state/actions/support/recentOrders';
import { getWithAuthorization } from '#/state/services/apiClient';

/**
 * Spread into each request, which adds its own address and leaves this object unchanged.
 */
const request = { headers: { 'Content-Type': CONTENT_TYPE } };

/** Without a page all of them come. */
export const getRecentOrders = () =>
  getWithAuthorization<RecentOrdersPage>({ ...request, url: `${API_HOST_MG}/orders` });

export const getOrderSupportList = () =>
  getWithAuthorization<OrderSupportList>({ ...request, url: `${API_HOST_MG}/help/orders` });
