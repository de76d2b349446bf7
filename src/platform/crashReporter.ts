import * as Sentry from '@sentry/react-native';

export type CrashTags = Readonly<Record<string, string | number | boolean | null>>;
export type CrashFacts = Readonly<Record<string, unknown>>;
export type CrashBreadcrumb = { message: string; category: string; level?: 'info' | 'warning'; data?: CrashFacts };

/** A report on its way out. */
export type CrashEvent = { message?: string; contexts?: Readonly<Record<string, CrashFacts | undefined>> };

export type CrashReporterSettings = {
  dsn?: string;
  environment: string;
  /** Looks at each report before it leaves; false holds it back. `thrown` is the value that was reported. */
  mayLeave: (event: CrashEvent, thrown: unknown) => boolean;
};

export function startCrashReporter({ dsn, environment, mayLeave }: CrashReporterSettings) {
  Sentry.init({
    dsn,
    environment,
    beforeSend: (event, hint) => (mayLeave(event, hint.originalException) ? event : null),
    debug: false,
    enableLogs: false,
    enableNativeCrashHandling: true,
    enableCaptureFailedRequests: false,
    attachScreenshot: false,
    attachViewHierarchy: false,
    enableAutoPerformanceTracing: false,
    enableUserInteractionTracing: false,
    profilesSampleRate: 0,
    replaysSessionSampleRate: 0,
    replaysOnErrorSampleRate: 0,
  });
}

export const addBreadcrumb = (breadcrumb: CrashBreadcrumb) => Sentry.addBreadcrumb(breadcrumb);

/** Tags and contexts go out with every later report until they are replaced. */
export const setCrashTags = (tags: CrashTags) => Sentry.setTags({ ...tags });
export const setCrashContext = (name: string, facts: CrashFacts) => Sentry.setContext(name, { ...facts });
export const setCrashUser = (id: string) => Sentry.setUser({ id });

/** The extra facts go out with this one report. */
export function reportCrash(error: Error, extra: CrashFacts = {}) {
  Sentry.captureException(error, { extra });
}

/** Something to look into that is no failure. */
export function reportWarning(message: string, extra: CrashFacts) {
  Sentry.captureMessage(message, { level: 'warning', extra });
}
