export type AnalyticsEvent = {
  id: string;
  service: string;
  name: string;
  fields?: Record<string, unknown>;
  receivedAt: string;
};

type CrashReport = Record<string, unknown> & { receivedAt: string };

/** What the app told the analytics services and the crash reporting, newest last. */
export const createRecords = () => ({
  events: [] as AnalyticsEvent[],
  reports: [] as CrashReport[],
});
