/*
 * Binds the epics of checkout to the services they call: reviewing, changing and submitting an
 * order, paying, gift card balance and pickup times. The factories run once, when this module is
 * first imported, and what they return goes into the table.
 */
import { wallets } from '../../../platform/wallets';
import { getBalanceDetails } from '../../services/giftCardBalance';
import * as order from '../../services/order';
import { getOrderDetails } from '../../services/orderBag';
import { getOrderingSummary } from '../../services/orderingSummary';
import { setOrderDeliverMethod } from '../../services/orderSetup';
import { getPaymentMethod } from '../../services/paymentMethod';
import { getPickupSchedule } from '../../services/pickupSchedule';
import { createCheckoutPayNowEpic, createLoadOrderingSummaryAndNavigateToCheckoutEpic } from '../checkoutRouting';
import type { EpicTable } from '../epicOrder';
import { createGetBalanceDetailsEpic } from '../giftCardBalance';
import {
  createDeleteOrderEpic,
  createOrderHelpRequestEpic,
  createSetOrderDeliveryMethodEpic,
  createSwitchOrderInCartEpic,
} from '../orderChange';
import { createPickupScheduleEpic } from '../pickupSchedule';
import { createReviewOrderDetailEpic, createReviewOrderEpic } from '../reviewOrder';
import { createSubmitOrderEpic } from '../submitOrder';

/**
 * Arguments go by position, so their order must match the factory's parameters. Submitting an
 * order gets the submit service, the order details and Apple Pay; paying now gets the payment
 * method and the same Apple Pay object. The satisfies clause checks the entries against EpicTable
 * and yet keeps the exact keys in the table's type.
 */
export const checkoutEpics = {
  createReviewOrderDetailEpic: createReviewOrderDetailEpic(order.getReviewOrderDetails),
  createSetOrderDeliveryMethodEpic: createSetOrderDeliveryMethodEpic(setOrderDeliverMethod),
  createLoadOrderingSummaryAndNavigateToCheckoutEpic:
    createLoadOrderingSummaryAndNavigateToCheckoutEpic(getOrderingSummary),
  createSubmitOrderEpic: createSubmitOrderEpic(order.submitOrder, getOrderDetails, wallets.applePay),
  createDeleteOrderEpic: createDeleteOrderEpic(order.deleteOrder),
  createSwitchOrderInCartEpic: createSwitchOrderInCartEpic(order.switchOrderInCart),
  createOrderHelpRequestEpic: createOrderHelpRequestEpic(order.orderHelpRequest),
  createCheckoutPayNowEpic: createCheckoutPayNowEpic(getPaymentMethod, wallets.applePay),
  createReviewOrderEpic: createReviewOrderEpic(),
  createGetBalanceDetailsEpic: createGetBalanceDetailsEpic(getBalanceDetails),
  createPickupScheduleEpic: createPickupScheduleEpic(getPickupSchedule),
} satisfies EpicTable;
