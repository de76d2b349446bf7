/*
 * Builds the analytics calls for navigation, incoming links, permissions, spotlight slides,
 * ratings, surveys and a few single screens. Most are made by event or tap from a description of
 * their fields. Two plain functions call trackEvent directly instead, because there the event's
 * name is itself an argument, limited by its type to a few texts.
 */
import type { TabName } from '#/foundation/constants';
import type { AnalyticsFields } from '#/platform/phoneAnalytics';
import { trackEvent } from './analytics';
import { event, tap } from './event';
import {
  type APP_RATING_PROMPTED,
  type APP_RATING_SUCCESS,
  EventHeaderTags,
  GET_PREPARED_FOR_21_DELIVERY,
  type HOME_SCREEN,
  type NOTIFICATION_PERMISSION_SCREEN,
  SPOTLIGHT_SCREEN,
  type STORE_SEARCH_LIST_SCREEN,
  type STORE_SEARCH_MAP_SCREEN,
} from './vocabulary';

// Moving about, and where customers come from

type Tab = { tab_name: TabName; app_screen_view: TabName };

export const trackMainTabNavigation = event(EventHeaderTags.COMPONENT_TAP, ({ tab_name, app_screen_view }: Tab) => ({
  component_type: EventHeaderTags.FOOTER_TAB,
  component_label: tab_name,
  app_screen_view,
}));

/** False stands for what the link doesn't tell. */
type DeepLink = {
  deep_link_path?: string;
  /**
   * False counts as a value in sanitizeAnalyticsPayload, so an unknown source is recorded as false
   * instead of vanishing from the event.
   */
  deep_link_source: string | false;
  deep_link_medium: string | false;
  deep_link_campaign: string | false;
};

export const trackBranchDeepLink = event(EventHeaderTags.BRANCH_DEEP_LINK_ATTRIBUTION, (link: DeepLink) => link);
export const trackDynamicLink = event('dynamic_link_attribution', (fields: AnalyticsFields) => fields);

// Messages and questions of the app

type NotificationAnswer = { notifications_permissions: 'ok'; app_screen_view: typeof NOTIFICATION_PERMISSION_SCREEN };

/**
 * Doesn't hand back the promise of trackEvent, so callers can't wait for the event.
 */
export function trackPermission(name: 'notifications_permissions', answer: NotificationAnswer) {
  trackEvent(name, answer);
}

/** Labelled by the slide's position. */
type Slide = { label: string };

/**
 * Describes the slide as the container of what was tapped, for the button and the closing icon
 * alike.
 */
const inSlide = ({ label }: Slide) => ({
  component_container_type: EventHeaderTags.MODAL,
  component_container_label: label,
  app_screen_view: SPOTLIGHT_SCREEN,
});

/**
 * Here the slide is itself the component, so its position is the component_label. For taps inside
 * the slide the same position moves to component_container_label.
 */
export const trackSpotlightMessage = event(EventHeaderTags.COMPONENT_VIEW, ({ label }: Slide) => ({
  component_type: EventHeaderTags.MODAL,
  component_label: label,
}));
/**
 * Takes buttonText out first and gives the rest to inSlide. A label of '0' with the buttonText
 * 'Next' yields the container label '0' and the component label 'Next'.
 */
export const trackSpotlightProcessButton = event(
  EventHeaderTags.COMPONENT_TAP,
  ({ buttonText, ...slide }: Slide & { buttonText: string }) => ({
    ...inSlide(slide),
    component_type: EventHeaderTags.BUTTON,
    component_label: buttonText,
  }),
);
/**
 * Hands over inSlide itself, not its result, so the fields are worked out from the slide given at
 * each press.
 */
export const trackSpotlightCloseButton = tap(EventHeaderTags.ICON, 'x', inSlide);

type Rating = { app_screen_view: typeof APP_RATING_PROMPTED | typeof APP_RATING_SUCCESS };
type Survey = { action: 'view' | 'complete'; survey_name: string; app_screen_view: string };

/**
 * The rating goes in whole under ratingInfo. Its screen is therefore not at the top level, where
 * trackEvent looks for one, and the event's own app_screen_view becomes 'default'.
 */
export const trackAppRatingModal = event(EventHeaderTags.COMPONENT_VIEW, (rating: Rating) => ({
  ratingInfo: rating,
  component_type: EventHeaderTags.MODAL,
  component_label: 'app review',
}));
export const trackSurveyInteraction = event('survey', (survey: Survey) => survey);
export const trackMessageCenter = event('message_center', (fields: AnalyticsFields) => fields);

// Single screens

type HomeCard = {
  home_card_name: string;
  app_screen_view: typeof HOME_SCREEN;
  tap_text: string;
  tap_destination: string;
};

/**
 * The action follows the spread, so 'tap' holds even if the card brings an action of its own.
 */
export const trackHomeCards = event('home_card', (card: HomeCard) => ({ ...card, action: 'tap' }));

type StoreSearch = {
  search: string;
  app_screen_view: typeof STORE_SEARCH_LIST_SCREEN | typeof STORE_SEARCH_MAP_SCREEN;
};

/**
 * The name says which kind of store search was made and becomes the name of the event.
 */
export function trackInputQuery(name: 'store_list' | 'stores_list' | 'stores_map', search: StoreSearch) {
  trackEvent(name, search);
}

/**
 * Header and footer differ in their label alone; the type and the screen come after the spread and
 * are fixed.
 */
export const trackDetailsLinkTap = event(
  EventHeaderTags.COMPONENT_TAP,
  (link: { component_label: 'header_details' | 'footer_details' }) => ({
    ...link,
    component_type: EventHeaderTags.LINK,
    firebasescreen: 'RewardsTransactions',
  }),
);
export const trackAcceptContinueTap = tap(EventHeaderTags.BUTTON, 'accept & continue', {
  firebaseScreen: GET_PREPARED_FOR_21_DELIVERY,
});
