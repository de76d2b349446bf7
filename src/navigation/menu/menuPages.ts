import { ExternalLinks, MenuDefaultLink, PlatFormType } from '#/foundation/constants';
import { phone } from '#/platform/phone';
import type { Links } from '#/state/reducers/session/sessionState';

const isIos = phone.os === PlatFormType.IOS;

/** Where the menu's web pages are: as the chain says, else where they have always been. */
export const menuPages = {
  feedback: ({ externalFeedbackPageLink }: Links) =>
    externalFeedbackPageLink || MenuDefaultLink.EXTERNAL_FEEDBACK_PAGELINK,
  nutrition: ({ externalNutritionalPageLink }: Links) =>
    encodeURI(externalNutritionalPageLink || MenuDefaultLink.EXTERNAL_NUTRITIONAL_PAGELINK),
  faqs: ({ externalHelpPageLink }: Links) => externalHelpPageLink || MenuDefaultLink.EXTERNAL_HELP_PAGELINK,
  privacy: (links: Links) =>
    isIos
      ? links[ExternalLinks.iOSPrivacyPolicy] || MenuDefaultLink.EXTERNAL_PRIPOL_IOS_PAGELINK
      : links[ExternalLinks.androidPrivacyPolicy] || MenuDefaultLink.EXTERNAL_PRIPOL_ANDROID_PAGELINK,
  terms: (links: Links) =>
    isIos
      ? links[ExternalLinks.iOSTermsAndConditions] || MenuDefaultLink.EXTERNAL_TC_IOS_PAGELINK
      : links[ExternalLinks.androidTermsAndConditions] || MenuDefaultLink.EXTERNAL_TC_ANDROID_PAGELINK,
};
