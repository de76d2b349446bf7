import { collectEvent } from './eventCollector';

export type AnalyticsFields = Readonly<Record<string, unknown>>;

const collect = async (name: string, fields: AnalyticsFields): Promise<void> => collectEvent('phone', name, fields);

export const logEvent = collect;

export const logScreenView = (fields: AnalyticsFields) => collect('screen_view', fields);

/** What stays true of the customer from event to event. */
export const setUserProperties = (properties: Readonly<Record<string, string>>) =>
  collect('user_properties', properties);
