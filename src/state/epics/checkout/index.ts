/*
 * Joins the checkout epics with the services and the wallet they work with. The factories take
 * these as arguments and reach for none themselves, which lets a test hand in its own functions,
 * as openOrder.test.ts does. A new checkout epic has to be entered in this table with its
 * services.
 */
import { wallets } from '#/platform/wallets';
import type { EpicTable } from '#/state/epics/epicOrder';
import { getOrderDetails } from '#/state/services/bag/orderBag';
import { setOrderDeliverMethod } from '#/state/services/bag/orderSetup';
import * as order from '#/state/services/checkout/order';
import { getPickupSchedule } from '#/state/services/checkout/pickupSchedule';
import { getPaymentMethod } from '#/state/services/pay/paymentMethod';
import { getOrderingSummary } from '#/state/services/tracking/orderingSummary';
import { createCheckoutPayNowEpic, createLoadOrderingSummaryAndNavigateToCheckoutEpic } from './checkoutRouting';
import { createFindOpenOrderEpic } from './openOrder';
import {
  createDeleteOrderEpic,
  createOrderHelpRequestEpic,
  createSetOrderDeliveryMethodEpic,
  createSwitchOrderInCartEpic,
} from './orderChange';
import { createPickupScheduleEpic } from './pickupSchedule';
import { createReviewOrderDetailEpic, createReviewOrderEpic } from './reviewOrder';
import { createSubmitOrderEpic } from './submitOrder';

/**
 * satisfies checks the table against EpicTable but keeps the exact keys in its type. Submitting,
 * finding, deleting and switching an order share getOrderDetails, so a change to that service
 * touches all four; only submitting and pay-now are given Apple Pay.
 */
export const checkoutEpics = {
  createReviewOrderDetailEpic: createReviewOrderDetailEpic(order.getReviewOrderDetails),
  createSetOrderDeliveryMethodEpic: createSetOrderDeliveryMethodEpic(setOrderDeliverMethod),
  createLoadOrderingSummaryAndNavigateToCheckoutEpic:
    createLoadOrderingSummaryAndNavigateToCheckoutEpic(getOrderingSummary),
  createSubmitOrderEpic: createSubmitOrderEpic(order.submitOrder, getOrderDetails, wallets.applePay),
  ownFindOpenOrderEpic: createFindOpenOrderEpic(getOrderDetails),
  createDeleteOrderEpic: createDeleteOrderEpic(order.deleteOrder, getOrderDetails),
  createSwitchOrderInCartEpic: createSwitchOrderInCartEpic(order.switchOrderInCart, getOrderDetails),
  createOrderHelpRequestEpic: createOrderHelpRequestEpic(order.orderHelpRequest),
  createCheckoutPayNowEpic: createCheckoutPayNowEpic(getPaymentMethod, wallets.applePay),
  createReviewOrderEpic: createReviewOrderEpic(),
  createPickupScheduleEpic: createPickupScheduleEpic(getPickupSchedule),
} satisfies EpicTable;
