import { APPLICATION_ACTION, captureSentryBreadcrumb } from '../../foundation/crashReport';

/** Makes the customer-data platform forget who it identified. */
export async function resetLocalAnalytics(): Promise<void> {
  captureSentryBreadcrumb('async_action_resetLocalAnalytics', APPLICATION_ACTION);
}

export async function segmentSignInCompleted(_isEmailVerified: boolean, _screen: string): Promise<void> {}
