export type AnalyticsFields = Readonly<Record<string, unknown>>;

/** The service needs an account with its maker; without one nothing is recorded. */
export async function logEvent(_name: string, _fields: AnalyticsFields): Promise<void> {}
