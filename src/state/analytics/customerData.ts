import { APPLICATION_ACTION, captureSentryBreadcrumb } from '../../foundation/crashReport';
import { customerData } from '../../platform/customerData';

/** Makes the customer-data platform forget who it identified. */
export async function resetLocalAnalytics(): Promise<void> {
  captureSentryBreadcrumb('async_action_resetLocalAnalytics', APPLICATION_ACTION);
  await customerData.reset();
}

export async function segmentSignInCompleted(isEmailVerified: boolean, screen: string): Promise<void> {
  const fields = { platform: 'mobile', screen_name: screen, email_verified_flag: String(isEmailVerified) };
  await customerData.track('Sign In Completed', fields).catch(() => {});
}
