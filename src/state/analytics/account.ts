/*
 * Builds the analytics calls for sign-in, registration, profile editing, social accounts and the
 * chain's associates. Each export comes from one of the factories event, tap, view and submit,
 * which take a name plus either fixed fields or a function that derives them from the caller's
 * arguments. Fragments such as a dialog's screen are shared between definitions, so that the view
 * of a dialog and the answer to it carry matching names. The module itself holds no state.
 */
import type { ApiError } from '#/foundation/errors';
import { capitalize } from '#/foundation/formatters';
import type { AnalyticsFields } from '#/platform/phoneAnalytics';
import { event, submit, tap, toLimit, view } from './event';
import {
  type EDIT_COMMUNICATION_PREF_SCREEN,
  EDIT_EMAIL_ADDRESS_MODAL,
  EDIT_EMAIL_SCREEN,
  EDIT_PERSONAL_INFORMATION_SCREEN,
  EMAIL_NOT_VERIFIED_SCREEN,
  ENTER_EMAIL_ADDRESS_SCREEN,
  EventHeaderTags,
  type PROFILE_SCREEN,
  type REGISTRATION,
  type SETTING_SCREEN,
  SIGN_IN_SCREEN,
  SIGN_IN_SIGN_UP,
  SIGN_IN_SIGN_UP_SCREEN,
  UNAUTHORIZED_FLOW_LANDING,
  UNLINK_SOCIAL_SCREEN,
} from './vocabulary';

/**
 * Spread into the submit definitions that report a success; the one for a failure writes its
 * component_response out.
 */
const succeeded = { component_response: 'success' };

/**
 * Turns a dialog's answer into the label of the pressed button, so that false is recorded as 'no'.
 */
const yesOrNo = (isConfirmed: boolean) => (isConfirmed ? 'yes' : 'no');

// Sign-in and registration

const onLanding = { custom_screen_name: 'unauthorized flow landing', firebasescreen: UNAUTHORIZED_FLOW_LANDING };

/**
 * onLanding names its screen under firebasescreen, the last key trackEvent consults before it
 * settles for 'default'.
 */
export const trackSignInButtonTap = tap(EventHeaderTags.BUTTON, 'sign in', onLanding);
export const trackCreateAccountButtonTap = tap(EventHeaderTags.BUTTON, 'create account', onLanding);

type HostedSignIn = { sign_up_method: string; email_verified_flag: string };

/**
 * The spread of the answer comes first, so the later fields win: component_response is 'success'
 * and the screen is the sign-in one, whatever the answer holds. Call it only once the sign-in has
 * gone through.
 */
export const trackAuth0GetResponse = submit(EventHeaderTags.FORM, SIGN_IN_SIGN_UP, (answer: HostedSignIn) => ({
  ...answer,
  ...succeeded,
  app_screen_view: SIGN_IN_SIGN_UP_SCREEN,
}));

/**
 * REGISTRATION is imported as a type alone, so the caller supplies the screen's value and the
 * compiler checks it.
 */
type RegistrationStep = { action: 'step 1' | 'step 2' | 'step 3' | 'complete'; app_screen_view: typeof REGISTRATION };

export const trackUserRegistrationActivity = event('registration', (step: RegistrationStep) => ({
  ...step,
  form_field_name: '',
}));
export const trackResendRegistrationEmail = tap(EventHeaderTags.LINK, 'resend email', {
  app_screen_view: EMAIL_NOT_VERIFIED_SCREEN,
});
export const trackViewSocialEmailAddressLink = view(EventHeaderTags.FORM, 'enter email address', {
  app_screen_view: ENTER_EMAIL_ADDRESS_SCREEN,
});
/**
 * component_response is 'success' whether or not the address was found. Only email_exists_flag
 * tells the two apart, as the text 'true' or 'false' rather than a boolean.
 */
export const trackSubmitSocialEmailAddressLink = submit(
  EventHeaderTags.FORM,
  'enter email address',
  (isFound: boolean) => ({ ...succeeded, app_screen_view: SIGN_IN_SCREEN, email_exists_flag: String(isFound) }),
);
/**
 * Adds nothing of its own, so what the event tells rests entirely on the caller's fields.
 */
export const trackNoEmailMatch = event('sign_in_no_email_match', (fields: AnalyticsFields) => fields);
export const trackLoginFailure = event('login_failure', (fields: AnalyticsFields) => fields);

// Profile, preferences and e-mail

type ProfileEdit =
  | { app_screen_view: typeof PROFILE_SCREEN; menu_item: 'edit_communication_preferences' | 'verification_code' }
  | { app_screen_view: typeof EDIT_COMMUNICATION_PREF_SCREEN; updated: 'comm_preferences' }
  | { app_screen_view: typeof EDIT_PERSONAL_INFORMATION_SCREEN; updated: 'personal_information' };

type Settings = {
  app_screen_view: typeof SETTING_SCREEN;
  settings:
    | 'view_profile'
    | 'payment_methods_landing'
    | 'delivery_order_support'
    | 'find_store'
    | 'feedback'
    | 'nutrition'
    | 'FAQs'
    | 'privacy_policy'
    | 'terms_conditions'
    | 'sign_out';
};

/**
 * ProfileEdit pairs each screen with its own key: menu_item belongs to the profile screen, updated
 * to the two editing screens. A new kind of edit needs its own member in that union.
 */
export const trackProfileMenuEdit = event('profile', (edit: ProfileEdit) => edit);
export const trackSettingScreenActivity = event('settings', (settings: Settings) => settings);
export const trackWhenUserTapSavePreferencesAndSettings = tap(EventHeaderTags.BUTTON, 'save settings', {
  custom_screen_name: 'preferences and settings',
});

const onPersonalInformation = { app_screen_view: EDIT_PERSONAL_INFORMATION_SCREEN };

/**
 * Shares its type, label and screen with the failure below, so component_response is the one field
 * that separates the two outcomes.
 */
export const trackEditPersonalInfoSuccess = submit(EventHeaderTags.FORM, 'age verification', {
  ...onPersonalInformation,
  ...succeeded,
});
export const trackEditPersonalInfoFailure = submit(EventHeaderTags.FORM, 'age verification', {
  ...onPersonalInformation,
  component_response: 'failure',
});
export const trackEditPasswordPress = tap(EventHeaderTags.BUTTON, 'edit password', onPersonalInformation);
export const trackEditEmailPress = tap(EventHeaderTags.LINK, 'edit email', onPersonalInformation);

/**
 * Serves as the label of the dialog's view and as the container label of the answer. Changing only
 * one of them would break the link between a dialog and its answers.
 */
const EMAIL_CONFIRMATION = 'edit email address confirmation';
const onEmailConfirmation = { app_screen_view: EDIT_EMAIL_ADDRESS_MODAL };

export const trackEditEmailModalView = view(EventHeaderTags.MODAL, EMAIL_CONFIRMATION, onEmailConfirmation);
/**
 * Uses event and spells the component fields out, because the label depends on the answer: true
 * gives 'yes', false gives 'no'.
 */
export const trackEditEmailModalButtonChoice = event(EventHeaderTags.COMPONENT_TAP, (isConfirmed: boolean) => ({
  ...onEmailConfirmation,
  component_container_type: EventHeaderTags.MODAL,
  component_container_label: EMAIL_CONFIRMATION,
  component_type: EventHeaderTags.BUTTON,
  component_label: yesOrNo(isConfirmed),
}));
export const trackEditEmailView = view(EventHeaderTags.FORM, 'edit email', { app_screen_view: EDIT_EMAIL_SCREEN });
export const trackEditEmailSuccess = submit(EventHeaderTags.FORM, 'edit email', {
  ...succeeded,
  app_screen_view: EDIT_EMAIL_SCREEN,
});

// Social accounts

const unlinkConfirmation = (provider: string) => `unlink from ${provider} confirmation`;

/**
 * The screen's name needs the provider with a capital, so 'google' gives
 * 'UnlinkSocialEnrollmentModalGoogle'. The labels made by unlinkConfirmation keep the provider as
 * it was passed.
 */
const onUnlinkConfirmation = (provider: string) => ({
  app_screen_view: `UnlinkSocialEnrollmentModal${capitalize(provider)}`,
});

export const trackUnlinkSocialPress = tap(EventHeaderTags.LINK, 'unlink your account', onPersonalInformation);
export const trackUnlinkSocialTypePress = event(EventHeaderTags.COMPONENT_TAP, (provider: string) => ({
  app_screen_view: UNLINK_SOCIAL_SCREEN,
  component_type: EventHeaderTags.BUTTON,
  component_label: `unlink from ${provider}`,
}));
export const trackViewSocialUnlinkConfirmModal = event(EventHeaderTags.COMPONENT_VIEW, (provider: string) => ({
  ...onUnlinkConfirmation(provider),
  component_type: EventHeaderTags.MODAL,
  component_label: unlinkConfirmation(provider),
}));
/**
 * For 'google' and false the container label is 'unlink from google confirmation' and the
 * component label 'no'. That container label equals the component_label that
 * trackViewSocialUnlinkConfirmModal sends for the same provider, which ties the answer to the
 * view.
 */
export const trackSocialUnlinkConfirmationChoice = event(
  EventHeaderTags.COMPONENT_TAP,
  (provider: string, isConfirmed: boolean) => ({
    ...onUnlinkConfirmation(provider),
    component_container_type: EventHeaderTags.MODAL,
    component_container_label: unlinkConfirmation(provider),
    component_type: EventHeaderTags.BUTTON,
    component_label: yesOrNo(isConfirmed),
  }),
);

// Associates of the chain

const CONFIRM_IDENTITY = 'ruvo associates [confirm identity]';

export const trackTapOnRuvoAssociates = tap(EventHeaderTags.BUTTON, 'ruvo associates');
/**
 * Inactive and active are told as two versions of one screen: the component type is the same, and
 * only the word in brackets differs.
 */
export const trackWhenRuvoAssociatesInactiveView = view(EventHeaderTags.SCREEN_VERSION, 'ruvo associates [inactive]');
export const trackWhenRuvoAssociatesActiveView = view(EventHeaderTags.SCREEN_VERSION, 'ruvo associates [active]');
export const trackWhenRuvoAssociatesConfirmIdentityForm = view(EventHeaderTags.FORM, CONFIRM_IDENTITY);
export const trackWhenRuvoAssociatesConfirmIdentityFormSubmit = submit(
  EventHeaderTags.FORM,
  CONFIRM_IDENTITY,
  succeeded,
);
/**
 * The description fills both the label and the error's name, each run through toLimit, which
 * leaves a text of 99 characters whole. The code goes out as it came. Only these two fields are
 * taken from the error, so nothing else it holds gets into the event.
 */
export const trackWhenRuvoAssociatesConfirmIdentityFormError = event(
  EventHeaderTags.COMPONENT_VIEW,
  ({ error, description }: Pick<ApiError, 'error' | 'description'>) => ({
    component_type: EventHeaderTags.ERROR,
    component_label: toLimit(description),
    error_name: toLimit(description),
    error_code: error,
  }),
);
