/*
 * Builds the analytics calls for the age question, its "are you sure" dialog, the check within
 * personal information and the dialog that reports success. Where the wording is fixed, tap and
 * view get it as a constant; where it varies, the caller passes buttonName, which becomes the
 * component's label.
 */
import { event, tap, view } from './event';
import {
  AGE_VERIFICATION_MODAL,
  AGE_VERIFICATION_SCREEN,
  EDIT_PERSONAL_INFORMATION_SCREEN,
  EventHeaderTags,
} from './vocabulary';

type Pressed = { buttonName: string };

// The question for the age, in registration and later

const screen = { app_screen_view: AGE_VERIFICATION_SCREEN };

export const trackAgeVerificationScreenView = view(EventHeaderTags.SCREEN, 'age verification prompt', screen);
export const trackAgeVerificationContinueTap = tap(EventHeaderTags.BUTTON, '[age verification] continue', screen);
export const trackAgeVerificationNotNowTap = tap(EventHeaderTags.BUTTON, '[age verification] not now', screen);

/**
 * Names its screen under firebaseScreen instead of app_screen_view. trackEvent falls back on that
 * key, so the event still ends up with a screen.
 */
export const trackWhenUserTapOnVerifyAgeButton = event(EventHeaderTags.COMPONENT_TAP, ({ buttonName }: Pressed) => ({
  component_type: EventHeaderTags.BUTTON,
  component_label: buttonName,
  firebaseScreen: AGE_VERIFICATION_SCREEN,
}));
/**
 * The very same function under a second name, so only the buttonName passed by the caller tells
 * the two buttons apart.
 */
export const trackWhenUserTapOnVerifyAgeNotNowButton = trackWhenUserTapOnVerifyAgeButton;

// "Are you sure?"

const modal = { modal_name: AGE_VERIFICATION_MODAL };

/**
 * The constant is both the label and the modal_name, and the two answers below repeat the
 * modal_name.
 */
export const trackAgeVerificationAreYouSureView = view(EventHeaderTags.MODAL, AGE_VERIFICATION_MODAL, modal);
export const trackAgeVerificationAreYouSureYesTap = tap(EventHeaderTags.BUTTON, '[age verification] yes', modal);
export const trackAgeVerificationAreYouSureNoTap = tap(EventHeaderTags.BUTTON, '[age verification] no', modal);

// The customer's personal information

const personalInfoFields = ({ buttonName }: Pressed) => ({
  component_type: EventHeaderTags.BUTTON,
  component_label: buttonName,
  custom_screen_name: 'edit personal info',
});

export const trackWhenUserViewEditPersonalInfoAgeVerification = event(
  EventHeaderTags.COMPONENT_VIEW,
  personalInfoFields,
);
/**
 * Shares personalInfoFields with the view above, so the event's name is all that tells a tap from
 * a view of the same button.
 */
export const trackWhenUserTapEditPersonalInfoAgeVerification = event(EventHeaderTags.COMPONENT_TAP, personalInfoFields);
export const trackYesVerifyMyAgePress = tap(EventHeaderTags.BUTTON, 'yes verify my age', {
  app_screen_view: EDIT_PERSONAL_INFORMATION_SCREEN,
});

// The answer

const success = { component_type: EventHeaderTags.MODAL, custom_screen_name: 'age verification success modal' };

export const trackWhenUserViewAgeVerificationModal = event(EventHeaderTags.COMPONENT_VIEW, success);
/**
 * component_type stays that of the modal even for a tap; the pressed button shows up only in the
 * label.
 */
export const trackWhenUserTapAgeVerificationModal = event(EventHeaderTags.COMPONENT_TAP, ({ buttonName }: Pressed) => ({
  ...success,
  component_label: buttonName,
}));
