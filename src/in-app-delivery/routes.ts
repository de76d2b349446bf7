/*
 * Maps the route names of the delivery screens to their components, paths and options, with the
 * screens behind a dynamic import.
 */
import { later } from '#/foundation/later';
import type { AppRoutes } from '#/router/types';

/**
 * The names passed to this must match the exports of ./screens.
 */
const deliveryScreen = later(() => import('./screens'));
const noTabBar = { tabBarVisible: false } as const;

/**
 * Using satisfies checks the entries against AppRoutes while keeping the exact route names in the
 * type.
 */
export const deliveryRoutes = {
  AddressNotInRange: {
    screen: deliveryScreen('AddressNotInRangeScreen'),
    path: 'base/tabs/address-not-in-range-screen',
  },
  AvailableDeliveryArea: {
    screen: deliveryScreen('AvailableDeliveryAreaScreen'),
    path: 'base/available-delivery-area',
  },
  DeliveryAdditionalInformation: { screen: deliveryScreen('AdditionalInformationScreen'), options: noTabBar },
  DeliveryLocation: { screen: deliveryScreen('DeliveryLocationScreen'), options: noTabBar },
  DeliveryOption: { screen: deliveryScreen('DeliveryOptionScreen'), path: 'base/delivery-option' },
  DeliveryUnavailable: {
    screen: deliveryScreen('DeliveryUnavailableScreen'),
    path: 'base/tabs/delivery-unavailable-screen',
  },
} satisfies AppRoutes;
