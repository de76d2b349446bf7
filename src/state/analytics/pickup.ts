/*
 * Defines the analytics events for choosing a pickup method, going through curbside check-in, and
 * using order tiles and order help. Trackers are made by the factories event, tap, view and
 * submit, which take fixed fields or a function that builds fields from the tracker's arguments.
 * Labels for a delivery method come from getWayNames, so trackers that report a method share one
 * lookup. The screen is sent under different keys in different trackers, and those keys are part
 * of the payload.
 */
import type { DeliveryMethods } from '#/foundation/constants';
import { getWayNames } from '#/foundation/wayNames';
import type { DeliverySegmentOptions } from './customerData';
import { event, submit, tap, view } from './event';
import {
  CURBSIDE_CHECK_IN,
  CURBSIDE_CHECK_IN_ARRIVE_SCREEN,
  CURBSIDE_CHECK_IN_ORDER_SCREEN,
  CURBSIDE_CHECK_IN_PICKUP_SCREEN,
  CURBSIDE_INSTRUCTION_MODAL,
  CURBSIDE_SUCCESSFUL_SUBMISSION_SCREEN,
  EventHeaderTags,
  HOME_SCREEN,
  MENU_LANDING_SCREEN,
  ORDER_HELP,
  ORDER_HELP_FORM,
  START_ORDER_SCREEN,
  TRIP_OPTION_SCREEN,
} from './vocabulary';

/**
 * Callers that can be on more than one screen pass this object, and trackers spread it or return
 * it unchanged, so its key goes out as written.
 */
type Screen = { app_screen_view: string };

// How an order reaches the customer

export const getPickupMethod = (method?: number | null) => getWayNames(method).pickupLabel;
/** The customer-data platform knows the same methods by other labels. */
export const getDeliveryMethod = (method?: number | null) => getWayNames(method).fulfillmentLabel;

/**
 * Both labels come from the same method but from different vocabularies, so they can differ. A
 * missing method is allowed: pickup_method is then 'catering'.
 */
export const methodFields = (method?: number) => ({
  fulfillment_method: getDeliveryMethod(method),
  pickup_method: getPickupMethod(method),
});

/**
 * These optional labels are passed on as the caller gives them; they are not derived from the
 * method handed to trackDeliveryTypePress.
 */
type PickupChoice = Screen & {
  fulfillment_method?: DeliverySegmentOptions;
  pickup_method?: ReturnType<typeof getPickupMethod>;
};

/**
 * The method sets only the label of the pressed button, while choice supplies the screen and any
 * labels already known. Pressing GORVANE on ReviewOrderScreen sends component_label 'gorvane
 * pickup' with that screen. The component keys come after the spread, so choice can't replace
 * them.
 */
export const trackDeliveryTypePress = event(
  EventHeaderTags.COMPONENT_TAP,
  (method: DeliveryMethods, choice: PickupChoice) => ({
    ...choice,
    component_type: EventHeaderTags.BUTTON,
    component_label: getPickupMethod(method),
  }),
);
export const trackGorvanePickupTap = tap(EventHeaderTags.BUTTON, 'gorvane pickup', {
  firebaseScreen: 'order store pickup checkout',
});
export const trackCurbsidePickupOption = tap(EventHeaderTags.LIST_OPTION, 'curbside pick-up', {
  custom_screen_name: 'start order',
});
export const trackHowItWorksCurbsideModal = tap(EventHeaderTags.LINK, 'how does it work?', {
  custom_screen_name: 'start order',
  app_screen_name: START_ORDER_SCREEN,
});

/**
 * Shared by the two switches below, so that changing in either direction is reported from the same
 * screen.
 */
const menu = { custom_screen_name: 'menu', app_screen_name: MENU_LANDING_SCREEN };

export const trackChangedFromCurbisdeToStore = tap(EventHeaderTags.LINK, 'change curbside pick-up', menu);
export const trackChangedFromStoreToCurbisde = tap(EventHeaderTags.LINK, 'change pick-up in the store', menu);
export const trackWhenNoIntervalAvailable = view(EventHeaderTags.SCREEN, 'checkout intervals not available');

// Curbside: on the way

/** For buttons that take what they do beforehand. */
const later =
  <Given extends unknown[]>(track: (...given: Given) => void) =>
  (...given: Given) =>
  () =>
    track(...given);

/**
 * One tracker serves both ways of closing the modal: true sends 'ok, got it!' and false sends
 * 'cancel'.
 */
export const trackCurbsideInstructionsModalClose = event(EventHeaderTags.COMPONENT_TAP, (isConfirmed: boolean) => ({
  component_container_type: EventHeaderTags.MODAL,
  component_container_label: 'curbside / fuelside pick up',
  component_type: EventHeaderTags.BUTTON,
  component_label: isConfirmed ? 'ok, got it!' : 'cancel',
  app_screen_view: CURBSIDE_INSTRUCTION_MODAL,
}));
/**
 * Calling this with a screen logs nothing and returns the press handler. It can therefore be
 * called while rendering, and each run of the handler sends one event for the screen captured
 * then.
 */
export const trackCurbsideBackPress = later(tap(EventHeaderTags.ICON, 'back', (screen: Screen) => screen));
/**
 * The switch's state goes out as text: isOn false becomes component_value 'off', not a boolean.
 * Pass the state to be reported, since nothing here inverts it.
 */
export const trackToggleCurbsideTripOption = event(EventHeaderTags.COMPONENT_TAP, (label: string, isOn: boolean) => ({
  component_type: EventHeaderTags.TOGGLE,
  component_label: label,
  component_value: isOn ? 'on' : 'off',
  app_screen_view: TRIP_OPTION_SCREEN,
}));
export const trackMapClick = tap('non-interactive element', 'map', (screen: Screen) => screen);
export const trackOrderConfirmationPress = tap(EventHeaderTags.BUTTON, 'ok, got it!', {
  app_screen_view: CURBSIDE_SUCCESSFUL_SUBMISSION_SCREEN,
});
export const trackEnableLocationServicesTap = tap(EventHeaderTags.BUTTON, 'enable location services', {
  firebaseScreen: 'order next step',
});

// Curbside: the order's tile on Home

export const curbsideCompletedOrderLabels = {
  WHERE_YOU_PARKED: 'tell us where you parked',
  VIEW_MY_ORDER: 'view my order',
} as const;
/**
 * Derived from the object above, whose 'as const' keeps the literal strings. Adding a label there
 * widens this union; without 'as const' it would accept any string.
 */
type CompletedOrderLabel = (typeof curbsideCompletedOrderLabels)[keyof typeof curbsideCompletedOrderLabels];

/**
 * Takes the tile's text and the button's text separately, since one tile text can go with
 * different buttons. The method may be undefined, but its position must be filled because
 * tileLabel follows it.
 */
export const trackCurbsidePendingTilePress = event(
  EventHeaderTags.COMPONENT_TAP,
  (buttonLabel: string, method: number | undefined, tileLabel: string) => ({
    component_container_type: EventHeaderTags.HOME_SCREEN_TILE,
    app_screen_view: HOME_SCREEN,
    component_container_label: tileLabel,
    component_type: EventHeaderTags.BUTTON,
    component_label: buttonLabel,
    ...methodFields(method),
  }),
);

/**
 * Picks the tile's text from isParked, then reuses the pending tile's tracker, whose argument
 * order differs. For example, ('view my order', true, CURBSIDE) becomes ('view my order',
 * CURBSIDE, "we'll be right out with your order"). With isParked left out, the text is 'your order
 * will be ready soon'. The button label doesn't influence that choice.
 */
export const trackCurbsideCompletedTileButtonPress = (label: CompletedOrderLabel, isParked = false, method?: number) =>
  trackCurbsidePendingTilePress(
    label,
    method,
    isParked ? "we'll be right out with your order" : 'your order will be ready soon',
  );

// Curbside: checking in

export const trackCurbsideCheckInPress = tap(EventHeaderTags.BUTTON, 'check in', {
  app_screen_view: CURBSIDE_CHECK_IN_ORDER_SCREEN,
});
/**
 * The caller supplies the link's text, so one tracker covers several edit links; the type is set
 * after the spread and stays LINK.
 */
export const trackCurbsideInStoreEditPress = event(EventHeaderTags.COMPONENT_TAP, (label: string, screen: Screen) => ({
  ...screen,
  component_type: EventHeaderTags.LINK,
  component_label: label,
}));
export const trackCurbsideCallTheStorePress = tap(EventHeaderTags.LINK, 'call the store', {
  custom_screen_name: 'curbside - check in - tell us where you are',
  app_screen_name: CURBSIDE_CHECK_IN_ARRIVE_SCREEN,
});
/**
 * The spot number is sent as the component's value, as the string the customer's entry arrives in.
 */
export const trackCurbsideSendParkingSpot = tap(
  EventHeaderTags.BUTTON,
  'send my parking spot number',
  (spotNumber: string) => ({ app_screen_view: CURBSIDE_CHECK_IN, component_value: spotNumber }),
);
/**
 * Like the back press, this returns a handler for the given screen, so it must be called once to
 * get the handler and again to log.
 */
export const trackCurbsideTapSpotNumber = later(
  tap(EventHeaderTags.TEXT_BOX, 'parking spot number', (screen: Screen) => screen),
);
export const trackCurbsideStartTrivia = tap(EventHeaderTags.BUTTON, 'start trivia', {
  app_screen_view: CURBSIDE_CHECK_IN_PICKUP_SCREEN,
});

// Order tiles and order help

const onScreen = (screen: string) => ({ firebaseScreen: screen });

/**
 * The caller passes just a screen name, and onScreen wraps it: 'Home' is sent as firebaseScreen
 * 'Home'.
 */
export const trackTrackMyOrderTap = tap(EventHeaderTags.BUTTON, 'track my order', onScreen);
export const trackViewOrderTap = tap(EventHeaderTags.BUTTON, 'view order', onScreen);
export const trackFocusOrderHelpTextBox = tap(EventHeaderTags.TEXT_BOX, 'order help text box', {
  app_screen_view: ORDER_HELP_FORM,
});
/**
 * Called once the outcome is known, since the response is its first argument. A null or absent
 * request title is sent as an empty string, so component_value is always present.
 */
export const trackOrderHelpSubmit = submit(
  EventHeaderTags.FORM,
  ORDER_HELP,
  (response: 'success' | 'failure', requestTypeTitle?: string | null) => ({
    component_response: response,
    app_screen_view: ORDER_HELP_FORM,
    component_value: requestTypeTitle ?? '',
  }),
);
