import { InsufficientFund } from './constants';

/** How an error is shown to the customer. */
export const ErrorDisplayType = {
  BANNER: 'Banner',
  CUSTOM_DIALOG: 'Custom Dialog',
  TAKEOVER: 'Takeover',
  IGNORE: 'Ignore',
} as const;
export type ErrorDisplayType = (typeof ErrorDisplayType)[keyof typeof ErrorDisplayType];

/** What every failure travels as. The servers send it in this shape, sometimes with fields of their own. */
export type ApiError = {
  /** The code: one of `ErrorMapping`, a server's own, or the name of an exception. */
  readonly error?: string;
  readonly title?: string;
  /** What the customer reads in the dialog or the banner. */
  readonly messageDescription?: string;
  /** The technical or second text; a few screens show it. */
  readonly description?: string;
  readonly displayType?: ErrorDisplayType;
  /** What the customer can do instead. */
  readonly additionalMessage?: string;
};

export const ErrorMapping = {
  // Made by the app itself
  UNKNOWN_ERROR: 'ME0000',
  NO_ERROR_RESPONSE: 'ME0001',
  STATUS_CODE_0: 'ME0002',
  CURBSIDE_TIMEOUT: 'ME0003',
  UNAUTHORIZED: 'ME4001',
  FORBIDDEN: 'ME4003',
  UNKNOWN_RESOURCE: 'ME4004',
  DEVICE_INFO: 'ME4005',
  STORE_MENU_204: 'SM0204',
  // Sent by the servers
  STATUS_CODE_401: 'SE401',
  STATUS_CODE_SE403: 'SE403',
  LOCK_LOGOUT: 'SE4002',
  FRAUDULENT_EMAIL_ADDRESS: 'SE4008',
  DEVICE_NOT_FOUND: 'DE404',
  CUSTOMER_NOT_FOUND: 'CE404',
  EMAIL_ID_MISSING: 'VE306',
  CUSTOMER_UPDATE_FAILED: 'VE409',
  DUPLICATE_ORDER_HELP_REQUEST: 'VE416',
  ORDER_NOT_READY: 'CS4009',
  ORDER_MENU_NOT_AVAILABLE: 'OAE004',
  INAPP_CREDIT_CARD_NOT_AVAILABLE: 'COF001',
  ADDRESS_NOT_IN_RANGE: 'IAD2040',
  DELIVERY_UNAVAILABLE: 'IAD2041',
  FUEL_STORE_NOT_FOUND: 'FA4006',
  AUTH0_INVALID_USER: 'AZE003',
  REWARD_NOT_FOUND: 'RO404',
  ASSOCIATE_VERIFICATION_LIMIT_EXHAUSTED: 'PEV4002',
  LOYALTY_4042: 'LOY4042',
} as const;

/** HTTP status codes, reachable by name and by number. */
export enum ServerApiErrorStatusCode {
  API_0_Code = 0,
  API_204_Code = 204,
  API_400_Code = 400,
  API_401_Code = 401,
  API_403_Code = 403,
  API_404_Code = 404,
  API_500_Code = 500,
  API_502_Code = 502,
  API_503_Code = 503,
  API_504_Code = 504,
}

export const unknownError = {
  displayType: ErrorDisplayType.CUSTOM_DIALOG,
  error: ErrorMapping.UNKNOWN_ERROR,
  messageDescription: 'Unknown error',
  description: 'Unknown error',
} as const satisfies ApiError;

/** What the app itself has to say, in a dialog. Only a server's own trouble has a code that the customer sees. */
export const dialogError = (title: string, text: string, error?: string): ApiError => ({
  displayType: ErrorDisplayType.CUSTOM_DIALOG,
  error,
  title,
  messageDescription: text,
  description: text,
});

/** Nobody knows where to look for stores. */
export const unknownPlace: ApiError = {
  ...unknownError,
  title: 'Location Unavailable',
  messageDescription: 'We can’t find your location right now. Search for an address, a town or a ZIP code instead.',
};

/** A reply that isn't what was asked for. The page that waits for it says so. */
export const unreadableReply: ApiError = {
  displayType: ErrorDisplayType.IGNORE,
  error: ErrorMapping.UNKNOWN_ERROR,
  description: 'Unreadable reply',
};

export const unknownResourceError: ApiError = {
  displayType: ErrorDisplayType.CUSTOM_DIALOG,
  error: ErrorMapping.UNKNOWN_RESOURCE,
  title: 'Something Went Wrong',
  messageDescription: 'Unable to perform requested action.',
  description: 'Application Exception',
};

export const processOrderError: ApiError = {
  displayType: ErrorDisplayType.CUSTOM_DIALOG,
  error: '',
  title: 'One Moment, Please…',
  messageDescription:
    'We are currently processing your order. Your order number will appear on the home screen shortly.',
  description: 'Application Exception',
};

export const fuelDisabledError: ApiError = {
  displayType: ErrorDisplayType.CUSTOM_DIALOG,
  error: '',
  title: 'Temporarily Unavailable',
  messageDescription: 'Sorry, purchasing fuel through the app is not available at this time. Please check back soon.',
  description: 'Application Exception',
};

export const insufficientFundError: ApiError = {
  displayType: ErrorDisplayType.BANNER,
  error: '',
  title: InsufficientFund.insufficientFundTitle,
  messageDescription: InsufficientFund.insufficientFundDescriptionTipSelection,
  description: 'Application Exception',
};

const pickupTimeError = (text: string): ApiError => ({
  displayType: ErrorDisplayType.BANNER,
  error: 'error',
  title: 'error',
  messageDescription: text,
  description: text,
});

export const pickupTimeInvalidError = pickupTimeError(
  'The time you have selected is no longer valid. Please select another time.',
);

export const getPickupTimeInvalidForDaypartError = (start: string, end: string) =>
  pickupTimeError(
    `We're sorry! You have items in your Bag that are only available from ${start} - ${end}. Please remove them or choose a new time.`,
  );

export const orderCheckoutNoAvailableTimesError: ApiError = {
  displayType: ErrorDisplayType.BANNER,
  error: '',
  messageDescription: 'There are no available times for your order. Please try again later.',
  description: '',
};

export const emailAlreadyUsedError: ApiError = {
  displayType: ErrorDisplayType.BANNER,
  error: ErrorMapping.CUSTOMER_UPDATE_FAILED,
  description: 'This email address is unavailable. Please choose a different one.',
};

export const auth0LoginError: ApiError = {
  displayType: ErrorDisplayType.CUSTOM_DIALOG,
  error: 'LOG_IN_ERROR',
  description: 'There was an error with our login provider.',
};

export const duplicateOrderHelpError: ApiError = {
  displayType: ErrorDisplayType.CUSTOM_DIALOG,
  error: ErrorMapping.DUPLICATE_ORDER_HELP_REQUEST,
  description: 'We have received your refund request and will be reviewing shortly.',
};

const MENU_TROUBLE =
  'We’re having trouble loading the menu right now. Reselect your store or select a different store location.';

export const storeMenuError = (code?: string): ApiError => ({
  displayType: ErrorDisplayType.CUSTOM_DIALOG,
  error: code,
  title: 'Uh oh! Problem Connecting.',
  messageDescription: MENU_TROUBLE,
  description: MENU_TROUBLE,
});
