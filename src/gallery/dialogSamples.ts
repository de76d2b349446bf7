/*
 * Builds the samples of modals and action sheets as ready-made Redux actions. Each entry wraps one
 * opening action in openSample, and two entries also hand over an action that puts an order setup
 * or app preferences into the store. Both lists are built once, when the module is imported, from
 * the constants above them, so several samples share the same store, offer and sauce objects. The
 * test of the dialogs dispatches these actions against a fresh store, so a payload must be
 * complete enough to draw its modal without any other setup.
 */
import { DeliveryMethods, MODAL_DISPLAY_MODE, OfferSubType, PaymentType } from '#/foundation/constants';
import { noAction } from '#/state/actions/app/common';
import { OpenActionSheetModalAction, openModalAction } from '#/state/actions/app/modal';
import { confirmOrderSetupAction } from '#/state/actions/bag/orderSetup';
import { getAppPreferenceSuccessAction } from '#/state/actions/session/appStart';
import type { Store } from '#/state/actions/stores/stores';
import { type OpenSample, openSample } from './samples';

/**
 * Stands in for callbacks in payloads, so that a button of a sample can be pressed without leaving
 * the modal's own behaviour.
 */
const nothing = () => {};

/**
 * Runs at import through the samples below, so the optional chaining matters: where there is no
 * global location, loading the module must not throw.
 */
const photo = (name: string) => `${globalThis.location?.origin}/images/${name}.png`;

/**
 * Used in two shapes: whole, as the coords of a store or the coordinates of a payload, and spread
 * into the last orderStore, which wants latitude and longitude at its top level.
 */
const coords = { latitude: 38.8403, longitude: -97.6114 };
const hint = 'Across from the fire station, behind the blue water tower.';

/**
 * The number is a string because its leading zero counts: 08186 as a number would become 8186.
 * Samples get this very object, not a copy, so nothing may change it in place.
 */
const store: Store = {
  coords,
  storeNumber: '08186',
  name: 'Ruvo',
  address: { address: '1110 8th avenue', crossRoadsText: '8th & hazel', city: 'larkmoor', state: 'KS', zip: '67496' },
  isFavorite: false,
  nearest: true,
  locationDescription: hint,
  timeZone: { timeZoneId: 'Pacific/Honolulu', timeZoneAbbreviation: 'Hawaii', timeZoneMobileAbbreviation: 'HST' },
};
/**
 * Differs from the first store only in number and position, with name and address spread from it.
 * The two points lie roughly 150 metres apart, so a picture of both has to tell close neighbours
 * from each other.
 */
const otherStore: Store = { ...store, storeNumber: '05421', coords: { latitude: 38.8412, longitude: -97.6126 } };

/**
 * Ids count from 1 in the order of the names, so Honey Mustard is 1 and Hot Sauce is 7. The
 * nutrition table of the sauce sample is keyed by these ids, so moving a name also moves its
 * calories.
 */
const sauces = ['Honey Mustard', 'Buffalo', 'Ranch', 'Sweet Chili', 'Smoky Barbecue', 'Garlic Aioli', 'Hot Sauce'].map(
  (displayName, index) => ({ condimentId: index + 1, displayName }),
);

/**
 * The body is one comma-separated string. The quotes around the last entry keep its inner comma
 * from splitting it: read as CSV it gives three entries, without the quotes it would give four.
 */
const news = {
  userMobileAdditionalInfoTitle: 'What’s New',
  userMobileAdditionalInfoDescription: '26.2.0',
  userMobileAdditionalInfoBody: 'Order from the map,A faster checkout,"Donuts, bagels and burritos by the dozen"',
};

const offer = {
  offerId: '1',
  offerSubType: OfferSubType.UNSPECIFIED,
  description: 'Any size hot coffee on us.',
  disclaimer: 'Valid once, at participating stores, while supplies last.',
};

/**
 * Payload comes second and options third, so a modal with options but no payload passes null to
 * keep the places. Some callbacks are functions, while the location sample passes actions: its
 * continueAction is a whole opening action, built here but not dispatched until something sends
 * it. In the sauce sample slice(1, 2) preselects just Buffalo, one of at most 3, and id 7 has no
 * nutrition entry, so both a zero and a gap are covered.
 */
export const dialogSamples: readonly OpenSample[] = [
  openSample(
    openModalAction('ADDED_TO_BAG_MODAL', null, { closeWithBackButton: true }),
    confirmOrderSetupAction(DeliveryMethods.IN_STORE_PICKUP, store),
  ),
  openSample(openModalAction('AGE_VERIFIED_MODAL')),
  openSample(
    openModalAction('CHECKOUT_REWARD_REDEMPTION_WARNING_MODAL', { continueAction: nothing, payNowAction: nothing }),
  ),
  openSample(
    openModalAction('CONFIRMATION_MODAL', {
      title: 'Are you sure?',
      content: 'To sign in another way, tap OK.',
      showImage: 'IMAGE_STORE',
    }),
  ),
  openSample(openModalAction('CURBSIDE_INSTRUCTIONS_MODAL')),
  openSample(openModalAction('CVV_MODAL')),
  openSample(openModalAction('DEFAULT_PAYMENT_MODAL', { paymentType: PaymentType.GIFT_CARD })),
  openSample(
    openModalAction('EDIT_NAME_MODAL', {
      title: 'Ends in xx4821',
      displayMode: MODAL_DISPLAY_MODE.HORIZONTAL,
      confirmAction: nothing,
    }),
  ),
  openSample(openModalAction('ERROR_MODAL', { errorCode: 'ME0000' })),
  openSample(openModalAction('EXAMPLE_MODAL', {}, { hasDismissButton: true })),
  openSample(
    openModalAction('FAVORITE_MODAL', {
      title: 'Remove Favorite',
      content: 'Are you sure?',
      isFavoriteIcon: true,
      displayMode: MODAL_DISPLAY_MODE.HORIZONTAL,
    }),
  ),
  openSample(openModalAction('FUEL_REWARD_INAPPLICABLE_MODAL')),
  openSample(openModalAction('LOADING_MODAL')),
  openSample(
    openModalAction('LOCATION_CONFIRMATION_MODAL', {
      coordinates: coords,
      streetAddress: '1110 8th Avenue',
      crossRoadsText: '',
      cityState: 'Larkmoor, KS 67496',
      storeNumber: '08186',
      locationDescription: hint,
      continueAction: openModalAction('FUEL_REWARD_INAPPLICABLE_MODAL'),
      changeStoreAction: noAction(),
    }),
  ),
  openSample(
    openModalAction('MENU_ITEM_OPTIONALS_MODAL', {
      id: 'sauce',
      title: 'Dipping Sauce',
      subText: 'Choose up to 3',
      imageUrl: photo('fries'),
      condiments: sauces,
      selectedMenuItemCondiments: sauces.slice(1, 2),
      maxSelectionAllowed: 3,
      choicesNutritionDetails: { 1: 90, 2: 0, 3: 140, 4: 70, 5: 80, 6: 160 },
    }),
  ),
  openSample(openModalAction('OFFER_DISCLAIMER_MODAL', { disclaimer: offer.disclaimer })),
  openSample(
    openModalAction('ORDER_BAG_FEE_MODAL', {
      params: {
        deliveryFee: '3.99',
        deliveryFeeDescription: 'Goes to the driver’s company.',
        tax: '0.84',
        orderCharge: [
          { orderChargeTitle: 'Bag Fee', orderChargeValue: 0.1, orderChargeDescription: 'Asked by the city.' },
        ],
      },
    }),
  ),
  openSample(openModalAction('ORDER_CONFIRMATION_MODAL')),
  openSample(
    openModalAction('RENAME_FAVORITE_MODAL', {
      alias: 'Monday Breakfast',
      favoriteId: '7',
      isCombo: false,
      imageUrl: photo('burrito'),
      subtitle: 'Salsa, Cheddar, Extra Egg',
    }),
  ),
  openSample(openModalAction('REWARDS_LOADING_MODAL', { content: 'Adding Your Reward' })),
  openSample(
    openModalAction('REWARDS_OFFLINE_DISCLAIMER_MODAL', {
      content: 'When offline you can only activate the same offer once.',
    }),
  ),
  openSample(openModalAction('REWARD_INAPPLICABLE_MODAL')),
  openSample(openModalAction('REWARD_OFFER_DETAILS_INFORMATION_MODAL', { redeemedOffer: offer })),
  openSample(
    openModalAction('SAVE_WARNING_MODAL', {
      title: 'Save changes?',
      content: 'You have changes that are not saved. Would you like to save them now?',
      displayMode: MODAL_DISPLAY_MODE.HORIZONTAL,
    }),
  ),
  openSample(openModalAction('STORE_CONFIRMATION_MODAL', { orderStore: store, stores: [store, otherStore] })),
  openSample(openModalAction('SUCCESS_MODAL', { content: 'Your gift card has been added.' })),
  openSample(
    openModalAction('VERIFY_ORDER_STORE_LOCATION_MODAL', {
      distance: 2.4,
      time: 7,
      orderStore: {
        ...coords,
        storeNumber: '08186',
        name: 'Ruvo',
        addressLine1: '1110 8th avenue',
        city: 'larkmoor',
        state: 'KS',
        zipCode: '67496',
        locationDescription: hint,
      },
    }),
  ),
  openSample(
    openModalAction('WHATS_NEW_MODAL', null, {}),
    getAppPreferenceSuccessAction({ appSupport: news, externalFeedbackPageLink: '/' }),
  ),
];

/**
 * Kept apart from the dialogs because a sheet is opened by another action creator, whose third
 * argument holds options of its own, such as closing by a touch.
 */
export const sheetSamples: readonly OpenSample[] = [
  openSample(
    OpenActionSheetModalAction('EXAMPLE_ACTION_SHEET_MODAL', null, {
      hasBlurredBackground: false,
      closeWithModalTouch: true,
    }),
  ),
];
