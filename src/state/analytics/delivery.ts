/*
 * Reports what customers see and press around a delivery: switching between delivery and pickup,
 * refusals, the order under way and the address. Each tracker is built once, when the module
 * loads, and calling it hands its fields to trackEvent. Small constants hold the screen and the
 * surrounding container, and are spread into the definitions, so the trackers of one dialog report
 * the same place. Most definitions are fixed and their trackers take no arguments; the others
 * build their fields from what the caller passes.
 */
import { event, tap, view } from './event';
import { methodFields } from './pickup';
import {
  ADDITIONAL_INFORMATION_SCREEN,
  ADDRESS_NOT_IN_RANGE_SCREEN,
  DELIVERY_CHANGEOVERLAY_SCREEN,
  DELIVERY_LOCATION_SCREEN,
  DELIVERY_REVIEW_ORDER_SCREEN,
  DELIVERY_UNAVAILABLE_MODAL_SCREEN,
  DELIVERY_UNAVAILABLE_SCREEN,
  EventHeaderTags,
  HOME_SCREEN,
  MENU_SELECT_A_STORE,
  ORDER_BAG_SCREEN,
  ORDER_DETAILS_COMPLETE,
  REVIEW_ORDER_SCREEN,
} from './vocabulary';

/**
 * These keys differ from component_type and component_label, which tap and view write last, so the
 * container survives next to the component itself.
 */
const within = (type: string, label: string) => ({ component_container_type: type, component_container_label: label });

// Changing where an order goes

const onOverlay = { app_screen_view: DELIVERY_CHANGEOVERLAY_SCREEN };
const inOverlay = { ...onOverlay, ...within('overlay', 'delivery changes') };
/**
 * The confirmation reports the same screen as the overlay, and only the container tells them
 * apart. A press on cancel sends component_container_type 'modal' with 'delivery changes
 * confirmation', plus component_type 'button' and component_label 'cancel'.
 */
const inChangeModal = { ...onOverlay, ...within(EventHeaderTags.MODAL, 'delivery changes confirmation') };

export const trackDeliveryChangesView = view('overlay', 'delivery changes', onOverlay);
/**
 * Goes out as component_view, like trackDeliveryChangesView, but through event, so it carries the
 * screen without a component type or label.
 */
export const trackDeliveryChangeOverlayScreen = event(EventHeaderTags.COMPONENT_VIEW, onOverlay);
export const trackEditDeliveryAddress = tap(EventHeaderTags.LINK, 'edit address', inOverlay);
export const trackChangeDeliveryButtonPress = tap(EventHeaderTags.LINK, 'change order to pick up at store', inOverlay);
export const trackStartPickupOrderPress = tap(EventHeaderTags.BUTTON, 'start pickup order', inChangeModal);
export const trackCancelDeliveryChangePress = tap(EventHeaderTags.BUTTON, 'cancel', inChangeModal);

const onStoreChoice = { app_screen_view: MENU_SELECT_A_STORE };
/**
 * Serves as component_label when the dialog is shown and as component_container_label when one of
 * its buttons is pressed. Both must stay the same text for views and presses to be matched.
 */
const SWITCH_TO_DELIVERY = 'switch to delivery confirmation';

export const trackSwitchToDeliveryConfirmationModal = view(EventHeaderTags.MODAL, SWITCH_TO_DELIVERY, onStoreChoice);
/**
 * Uses event because tap fixes its label at definition, while here the caller names the button.
 */
export const trackSwitchToDeliveryConfirmationModalButtons = event(EventHeaderTags.COMPONENT_TAP, (label: string) => ({
  ...onStoreChoice,
  ...within(EventHeaderTags.MODAL, SWITCH_TO_DELIVERY),
  component_type: EventHeaderTags.BUTTON,
  component_label: label,
}));
export const trackChangeOrderToDelivery = tap(EventHeaderTags.LINK, 'change order to delivery', onStoreChoice);

// Where nothing can be delivered

const inUnavailableModal = within(EventHeaderTags.MODAL, 'delivery unavailable now');
const inBagModal = { app_screen_view: ORDER_BAG_SCREEN, ...inUnavailableModal };

/**
 * Sends the screen and the container, but no component_type or component_label, since event adds
 * nothing to the fields.
 */
export const trackDeliveryUnavailableNowView = event(EventHeaderTags.COMPONENT_VIEW, inBagModal);
export const trackCancelDeliveryUnavailableNowPress = tap(EventHeaderTags.BUTTON, 'cancel', inBagModal);
export const trackRestartOrderDeliveryUnavailableNow = tap(EventHeaderTags.BUTTON, 'restart order', inBagModal);
/** The order was refused when it was submitted, on whichever screen. */
export const trackDeliveryUnavailableNow = event(EventHeaderTags.COMPONENT_VIEW, inUnavailableModal);
export const trackDeliveryUnavailableModalScreen = event(EventHeaderTags.COMPONENT_VIEW, {
  app_screen_view: DELIVERY_UNAVAILABLE_MODAL_SCREEN,
});
/**
 * Three trackers send the label 'restart order' for a button. They differ in app_screen_view, and
 * the one for the bag also names its container.
 */
export const trackDeliveryUnavailableRestartOrder = tap(EventHeaderTags.BUTTON, 'restart order', {
  app_screen_view: DELIVERY_UNAVAILABLE_SCREEN,
});
export const trackAddressNotInRangeRestartOrder = tap(EventHeaderTags.BUTTON, 'restart order', {
  app_screen_view: ADDRESS_NOT_IN_RANGE_SCREEN,
});
export const trackDeliveryPartnerProblem = view(EventHeaderTags.MODAL, 'delivery partner problem', {
  app_screen_view: REVIEW_ORDER_SCREEN,
});

// The order under way

export const trackDeliveryReviewOrderScreen = event(EventHeaderTags.COMPONENT_VIEW, {
  app_screen_view: DELIVERY_REVIEW_ORDER_SCREEN,
});
/**
 * The label 'edit' says little by itself; the container tells which row was edited.
 */
export const trackDeliveryInstructionsEditPress = tap(EventHeaderTags.LINK, 'edit', {
  app_screen_view: REVIEW_ORDER_SCREEN,
  ...within(EventHeaderTags.LIST_OPTION, 'delivery instructions'),
});
export const trackTrackMyOrderPress = tap(EventHeaderTags.LINK, 'track my order', {
  app_screen_view: ORDER_DETAILS_COMPLETE,
  ...within(EventHeaderTags.LIST_OPTION, 'delivery'),
});

/**
 * Shared by the link and the button below, so both presses count for the same home screen tile.
 */
const inDeliveredTile = {
  app_screen_view: HOME_SCREEN,
  ...within(EventHeaderTags.TILE, 'delivery - delivered by doordash'),
};

/**
 * The result of methodFields is spread last, so a key it shares with the fields above would
 * replace theirs.
 */
export const trackDeliveryDeliveredLink = event(EventHeaderTags.COMPONENT_TAP, (label: string, method?: number) => ({
  ...inDeliveredTile,
  component_type: EventHeaderTags.LINK,
  component_label: label,
  ...methodFields(method),
}));
export const trackDeliveryDeliveredTrackOrderBtn = tap(EventHeaderTags.BUTTON, 'track my order', inDeliveredTile);

// The address

type Screen = { app_screen_view?: string };

export const trackAdditionalAddressConfirmBtn = tap(EventHeaderTags.BUTTON, 'confirm and view menu', {
  app_screen_view: ADDITIONAL_INFORMATION_SCREEN,
});
export const trackDeliveryLocationScreenView = event(EventHeaderTags.APP_SCREEN_VIEW, (screen: Screen) => ({
  ...screen,
  firebasescreen: DELIVERY_LOCATION_SCREEN,
}));
/**
 * Has the same event name as trackDeliveryLocationScreenView, so firebasescreen is what separates
 * a geocode request from a view of the screen. It follows the spread and therefore wins over a
 * caller's value.
 */
export const trackDeliveryLocationGeocodeRequest = event(EventHeaderTags.APP_SCREEN_VIEW, (screen: Screen) => ({
  ...screen,
  firebasescreen: 'DeliveryLocationGeocodeRequest',
}));
