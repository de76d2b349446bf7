/**
 * Names that tie the sender of an event to its listeners: both sides must use the same text, or
 * the event goes unheard without an error.
 */
export const NOTIFICATIONS_REGISTRATION_EVENTS = 'notificationsEvents';
export const NOTIFICATIONS_RECEIVED_EVENTS = 'notificationsReceivedEvents';
export const DEEP_LINK_EVENT = 'deepLinkEvent';
export const MINI_BAG_COMPLEX_ITEM_ADD = 'complexItemAddFromMiniBag';
export const ADD_TO_BAG = 'addToBagEvent';
export const IOS_APP_BECOME_ACTIVE_EVENT = 'onAppBecomeActive';
export const LIVE_ACTIVITY_PUSH_TOKEN = 'LiveActivityPushToken';
