import { SUPPORT_PHONE_NUMBER } from '../config';

/** The customer-support number as it is shown, and as it is dialled. */
export const RUVO_SUPPORT_LINE = SUPPORT_PHONE_NUMBER;
export const CALL_CENTER_NUMBER = SUPPORT_PHONE_NUMBER.replaceAll('-', '');
