// An event is defined in one line, which also types what its callers pass. Fields keep the names that the service knows.
//
//   export const trackDetailsTap = tap(EventHeaderTags.LINK, 'details', { app_screen_view: REWARD_SCREEN });
//   export const trackTipPress = tap('option', 'tip', (tip: string) => ({ component_value: tip }));
//   export const trackViewCart = event('view_cart', (cart: CartFields) => cart);
import { MAX_FIREBASE_ANALYTICS_PARAM_LIMIT } from '#/foundation/constants';
import type { AnalyticsFields } from '#/platform/phoneAnalytics';
import { trackEvent } from './analytics';
import { EventHeaderTags } from './vocabulary';

/** Servers send ids as texts or as numbers. */
export type Id = string | number;

/** The service refuses longer texts. */
export const toLimit = (text?: string) => text?.slice(0, MAX_FIREBASE_ANALYTICS_PARAM_LIMIT);

export type ComponentFields = {
  component_type: string;
  component_label: string;
  component_value?: string;
  app_screen_view?: string;
};

type Fields<Given extends unknown[]> = AnalyticsFields | ((...given: Given) => AnalyticsFields);

const isMade = <Given extends unknown[]>(fields: Fields<Given>): fields is (...given: Given) => AnalyticsFields =>
  typeof fields === 'function';

export const event =
  <Given extends unknown[] = []>(name: string, fields: Fields<Given> = {}) =>
  (...given: Given): void => {
    trackEvent(name, isMade(fields) ? fields(...given) : fields);
  };

/** What the definition says of the component wins over the caller's fields. */
const componentEvent =
  (name: string) =>
  <Given extends unknown[] = []>(type: string, label: string, fields: Fields<Given> = {}) =>
    event(name, (...given: Given) => ({
      ...(isMade(fields) ? fields(...given) : fields),
      component_type: type,
      component_label: label,
    }));

export const tap = componentEvent(EventHeaderTags.COMPONENT_TAP);
export const view = componentEvent(EventHeaderTags.COMPONENT_VIEW);
export const submit = componentEvent(EventHeaderTags.COMPONENT_SUBMIT);
