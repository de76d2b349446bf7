import { APPLICATION_ACTION, captureSentryBreadcrumb } from '#/foundation/crashReport';
import type { AnalyticsFields } from '#/platform/phoneAnalytics';
import { getDeviceUniqueId, trackEvent } from './analytics';
import { event, type Id, tap, view } from './event';
import { APP_STATE_CHANGE, EventHeaderTags } from './vocabulary';

type Screen = { app_screen_view?: string };

// For screens that have no event of their own

export function trackAction(name: string, fields: AnalyticsFields) {
  trackEvent(name, fields);
}
export const trackError = trackAction;

export const trackButtonTap = event(EventHeaderTags.COMPONENT_TAP, (fields: AnalyticsFields) => fields);
export const trackComponentTap = trackButtonTap;
export const trackComponentView = event(EventHeaderTags.COMPONENT_VIEW, (fields: AnalyticsFields) => fields);
export const trackCustomModalView = event(EventHeaderTags.CUSTOM_MODAL_VIEW, (fields: AnalyticsFields) => fields);

type Banner = Screen & { alert_name: string; action: 'view' };
type PopUp = Screen & {
  action: 'tap' | 'view';
  pop_up_modal_name: string;
  tap_text?: string;
  tap_destination?: string;
};

export const trackErrorBanner = event('alert', (banner: Banner) => banner);
export const trackPopUpModal = event('pop_up_modal', (popUp: PopUp) => popUp);

// Headers, links and steps

export const trackCloseButtonPress = tap(EventHeaderTags.ICON, 'x', (screen?: string) => ({
  app_screen_view: screen,
}));
export const trackBackButtonPress = tap(EventHeaderTags.ICON, 'back', (screen: string) => ({
  app_screen_view: screen,
}));
export const trackLinkPress = event(
  EventHeaderTags.COMPONENT_TAP,
  ({ component_label, firebaseScreen }: { component_label: string; firebaseScreen: string }) => ({
    component_type: EventHeaderTags.LINK,
    component_label,
    firebaseScreen,
  }),
);
/** The service counts the next step as a view. */
export const trackNextPress = view(EventHeaderTags.BUTTON, 'next', (fields: Screen) => fields);

/** For a panel button, which fills in its own text when it is pressed. */
export const getTapTrack = (from: { app_screen_view: string; tap_destination: string }) => ({
  ...from,
  action: 'tap',
  tap_text: '',
});

// Failures

const ERROR_MODAL = 'something went wrong';

export function trackErrorModalView(errorCode: string): Promise<void> {
  captureSentryBreadcrumb('async_action_trackErrorModalView', APPLICATION_ACTION);
  return trackEvent(EventHeaderTags.COMPONENT_VIEW, {
    component_type: EventHeaderTags.MODAL,
    component_label: errorCode,
    modal_name: ERROR_MODAL,
    error_name: errorCode,
  });
}

export function trackErrorModalClose(errorCode?: string): Promise<void> {
  captureSentryBreadcrumb('async_action_trackErrorModalClose', APPLICATION_ACTION);
  return trackEvent(EventHeaderTags.COMPONENT_TAP, {
    component_type: EventHeaderTags.BUTTON,
    component_label: 'ok',
    modal_name: ERROR_MODAL,
    error_name: errorCode,
  });
}

type ExpectedError = {
  error_name: string;
  error_code: string;
  caught_in: string;
  store_number?: Id;
  menu_item_uuid?: string;
};

/** A failure that belongs to normal use: it is counted, and no crash report is made of it. */
export const trackExpectedError = event(EventHeaderTags.MONITORED_EXPECTED_ERRORS, (error: ExpectedError) => ({
  ...error,
  device_id: getDeviceUniqueId(),
}));
export const trackIterableError = event(EventHeaderTags.COMPONENT_VIEW, (label: string) => ({
  error_name: 'iterable response failure',
  component_type: EventHeaderTags.ERROR,
  component_label: label,
}));

/** How the start went as far as the phone's own word on the app's state is concerned. */
export const trackAppState = event(APP_STATE_CHANGE, (appState: string, message: string) => ({
  message,
  app_state: appState,
  sentry_user_id: getDeviceUniqueId(),
}));
