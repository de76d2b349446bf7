// The app's only door to the customer-data platform. Its failures reach the caller, who as a rule doesn't wait.
import { APPLICATION_ACTION, captureSentryBreadcrumb } from '#/foundation/crashReport';
import { getWayNames } from '#/foundation/wayNames';
import { customerData } from '#/platform/customerData';
import type { AnalyticsFields } from '#/platform/phoneAnalytics';
import { getStoreState } from '#/state/storeRef';
import { sanitizeAnalyticsPayload } from './analytics';
import { LOGGED_IN, NOT_LOGGED_IN } from './vocabulary';

/**
 * The constant and the type below share one name, so importers can use it both for the values and
 * for the union of them.
 */
export const DeliverySegmentOptions = {
  INSTORE: 'store pickup',
  CURBSIDE: 'curbside',
  DELIVERY: 'delivery',
  CATERING: 'catering',
  UNDEFINED: 'undefined',
  GORVANE: 'gorvane',
  WALKUP_WINDOW: 'walkup window',
} as const;
export type DeliverySegmentOptions = (typeof DeliverySegmentOptions)[keyof typeof DeliverySegmentOptions];

// names of events
export const ORDER_FULFILLMENT_METHOD_TAPPED = 'Order Fulfillment Method Tapped';
/**
 * The names are constants with literal types, which lets other modules narrow a parameter with
 * typeof. segmentDeliveryOption, for one, accepts only this event and
 * ORDER_FULFILLMENT_METHOD_TAPPED.
 */
export const MENU_LANDING_VIEWED = 'Menu Landing Viewed';
export const MENU_CARD_TAPPED = 'Menu Card Tapped';
export const PRODUCT_ADDED = 'Product Added';
export const PRODUCT_REMOVED = 'Product Removed';
export const PRODUCT_EDIT_TAPPED = 'Product Edit Tapped';
export const BAG_VIEWED = 'Bag Viewed';
export const ORDER_COMPLETED = 'Order Completed';
export const ORDER_FAILED = 'Order Failed';
export const CURBSIDE_CHECK_IN_VIEWED = 'Curbside Check In Step Viewed';
export const CURBSIDE_CHECK_IN_SPOT_NUMBER_SUCCESS = 'Curbside Check In Step Completed';
export const CURBSIDE_CHECK_IN_SPOT_NUMBER_FAILED = 'Curbside Check In Step Failed';
export const ERROR_VIEWED = 'Error Viewed';

// names of steps
export const STEP_HOW_WOULD_YOU_LIKE_TO_PAY = 'how would you like to pay';
export const STEP_CHECK_OUT_OPTIONS_SELECTION = 'check out options selection (time and payment)';
export const STEP_CURBSIDE_TRIP_OPTIONS_SELECTION = 'curbside trip options selection';
export const SEND_PARKING_SPOT_NUMBER_BUTTON = 'send my parking spot number';

// functions of the app
export const ORDER = 'order';
export const FUEL = 'fuel';

/** The phone analytics know the same methods by other labels. Catering has none here. */
export const getDeliveryMethod = (method?: number | null): DeliverySegmentOptions => getWayNames(method).platformLabel;

/**
 * Reads the store at the moment of the call. Before there is a store state, the customer counts as
 * not logged in.
 */
export const getLoginStatus = () => (getStoreState()?.session.authorized ? LOGGED_IN : NOT_LOGGED_IN);

/** What every event starts with. */
export const createMobileCDPEventHeader = (screen?: string) => ({
  platform: 'mobile',
  screen_name: screen || 'default',
  login_status: getLoginStatus(),
});

/**
 * Being async, it turns an error thrown while the payload is sanitized into a rejection, so the
 * catch in tell covers that step as well as the sending.
 */
export const segmentTrack = async (event: string, fields: AnalyticsFields = {}): Promise<void> =>
  customerData.track(event, sanitizeAnalyticsPayload(fields));

/**
 * The name goes out in lower case, and a missing or empty one becomes "default". The header of
 * tracked events keeps the case of its screen name.
 */
export const segmentScreen = async (screen?: string, fields: AnalyticsFields = {}): Promise<void> =>
  customerData.screen(screen?.toLowerCase() || 'default', sanitizeAnalyticsPayload(fields));

export const segmentIdentifyUser = async (userId = '', traits: AnalyticsFields = {}): Promise<void> =>
  customerData.identify(userId, sanitizeAnalyticsPayload(traits));

/**
 * Each caller leaves the breadcrumb before it calls the platform, so the trail shows the attempt
 * even when the call then fails. For segmentIdentify the entry reads
 * "async_action_segmentIdentify".
 */
const leaveStep = (operation: string) => captureSentryBreadcrumb(`async_action_${operation}`, APPLICATION_ACTION);

export async function segmentTrackScreen(screen?: string): Promise<void> {
  leaveStep('segmentTrackScreen');
  // The screen name is the platform's own argument here, so the fields hold only what is left of
  // the usual header.
  await segmentScreen(screen, { platform: 'mobile', login_status: getLoginStatus() });
}

export async function segmentIdentify(customerId?: string, altCustomerId?: string | null): Promise<void> {
  leaveStep('segmentIdentify');
  // A missing or null second id is sent as an empty text, so the trait is told in either case.
  await segmentIdentifyUser(customerId, { alt_customer_id: altCustomerId ?? '' });
}

/** Makes the platform forget who it identified. */
export async function resetLocalAnalytics(): Promise<void> {
  leaveStep('resetLocalAnalytics');
  // A rejection passes through to the caller, as it does from the other wrappers here.
  await customerData.reset();
}
