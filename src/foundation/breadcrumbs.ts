import { addBreadcrumb } from '#/platform/crashReporter';

// Categories of breadcrumbs.
export const API_CALL_CATEGORY = 'backend_api_call';
export const USER_ACTION_BUTTON_CLICK = 'user_button_clicked';
export const USER_ACTION_SELECTION = 'user_selection';
export const APPLICATION_ACTION = 'app_action';
export const APPLICATION_ERROR = 'app_error';
export const APPLICATION_DATA = 'app_data';
export const UNKNOWN_APPLICATION_ERROR = 'unknown_app_error';
export const REFRESH_TOKEN_UPDATE = 'refresh_token_update';
export const FORCE_LOGOUT_EVENT = 'force_logout_event';
export const INTERACTION_NOT_ALLOWED = 'interaction_not_allowed';
export const DISTIL_TOKEN_UPDATE = 'distil_token_update';
export const DEVICE_IPADDRESS_IS_NULL_OR_UNDEFINED = 'device_ipaddress_is_null_or_undefined';

/** Leaves a step on the trail that goes out with the next report. It never names a secret or a customer. */
export const captureSentryBreadcrumb = (message: string, category: string) => addBreadcrumb({ message, category });
