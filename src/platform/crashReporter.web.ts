/*
 * Keeps crash reports in the page's memory and tries to post them to the sandbox. The setters
 * gather tags, contexts, user and breadcrumbs in module variables. Caught errors, warnings and
 * uncaught errors all end in `report`, which asks `mayLeave`, adds what has been gathered, keeps
 * the result and posts it. Until `startCrashReporter` has run, uncaught errors aren't heard and
 * nothing is held back.
 */
import type { CrashBreadcrumb, CrashFacts, CrashReporterSettings, CrashTags } from './crashReporter';

type CrashReport = {
  exception: { type: string; value: string; stack?: string };
  tags: CrashTags;
  contexts: Readonly<Record<string, CrashFacts>>;
  extra: CrashFacts;
  user?: { id: string };
  breadcrumbs: readonly CrashBreadcrumb[];
};

const KEPT = 100;

/**
 * These values are replaced and not changed in place, so a kept report still shows what held when
 * it was made.
 */
let breadcrumbs: readonly CrashBreadcrumb[] = [];
let reports: readonly CrashReport[] = [];
let tags: CrashTags = {};
let contexts: Readonly<Record<string, CrashFacts>> = {};
let user: { id: string } | undefined;
let mayLeave: CrashReporterSettings['mayLeave'] = () => true;

/** What this page has reported so far, oldest first. */
export const getCrashReports = () => reports;

export function startCrashReporter(settings: CrashReporterSettings) {
  mayLeave = settings.mayLeave;
  window.addEventListener('error', ({ error }) => reportUncaught(error));
  window.addEventListener('unhandledrejection', ({ reason }) => reportUncaught(reason));
}

export function addBreadcrumb(breadcrumb: CrashBreadcrumb) {
  breadcrumbs = [...breadcrumbs, breadcrumb].slice(-KEPT);
}

export function setCrashTags(more: CrashTags) {
  tags = { ...tags, ...more };
}

export function setCrashContext(name: string, facts: CrashFacts) {
  contexts = { ...contexts, [name]: facts };
}

export function setCrashUser(id: string) {
  user = { id };
}

/** A beacon is handed over at once, outlives the page, and its failure is nobody's. */
function post(report: CrashReport) {
  try {
    navigator.sendBeacon?.('/sandbox/reports', new Blob([JSON.stringify(report)], { type: 'application/json' }));
  } catch {
    // Facts that can't be written down stay in this page.
  }
}

function report(error: Error, thrown: unknown, extra: CrashFacts) {
  // A report that is held back is neither kept nor posted.
  if (!mayLeave({ message: error.message, contexts }, thrown)) return;
  const exception = { type: error.name, value: error.message, stack: error.stack };
  const made = { exception, tags, contexts, extra, user, breadcrumbs };
  // Kept before it is posted, so that a failed post doesn't lose it here. The 101st report pushes
  // out the first.
  reports = [...reports, made].slice(-KEPT);
  post(made);
}

export const reportCrash = (error: Error, extra: CrashFacts = {}) => report(error, error, extra);

export function reportWarning(message: string, extra: CrashFacts) {
  const warning = new Error(message);
  warning.name = 'Warning';
  report(warning, warning, extra);
}

/**
 * A promise can be rejected with anything, even a string. The report gets an Error in its place,
 * while `mayLeave` still sees the thrown value.
 */
const reportUncaught = (thrown: unknown) =>
  report(thrown instanceof Error ? thrown : new Error('Non-Error exception captured'), thrown, {});
