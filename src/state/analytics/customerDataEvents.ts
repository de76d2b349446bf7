/*
 * Holds the common path for customer-data events, and on it the events for sign-in, registration,
 * rewards and viewed errors. A recorder builds its fields and calls record, which leaves a
 * breadcrumb and goes on to tell, or calls tell directly and leaves none. There the common header
 * is put in front, so a field of the same name replaces the header's value, and a rejected send is
 * swallowed. The menu, order and fuel modules use the same helpers. Of these, filled replaces only
 * null and undefined, so 0 and false survive.
 */
import { APPLICATION_ACTION, captureSentryBreadcrumb } from '#/foundation/crashReport';
import type { ApiError } from '#/foundation/errors';
import { getCurrentRoute } from '#/foundation/routeHelpers';
import type { AnalyticsFields } from '#/platform/phoneAnalytics';
import { getStoreState } from '#/state/storeRef';
import { createMobileCDPEventHeader, ERROR_VIEWED, segmentTrack } from './customerData';
import { HOME_SCREEN, REWARDS, SIGN_IN_SIGN_UP } from './vocabulary';

/** The platform wants a text also where there is nothing to tell. */
export const filled = (fields: AnalyticsFields): AnalyticsFields =>
  Object.fromEntries(Object.entries(fields).map(([name, value]) => [name, value ?? '']));

/** Records one event of a screen. Like all recording it never fails its caller. */
export const tell = (event: string, screen: string, fields: AnalyticsFields = {}): Promise<void> =>
  segmentTrack(event, { ...createMobileCDPEventHeader(screen), ...fields }).catch(() => {});

/** The same, with a step on the trail of crash reports. */
export function record(operation: string, event: string, screen: string, fields?: AnalyticsFields): Promise<void> {
  captureSentryBreadcrumb(`async_action_${operation}`, APPLICATION_ACTION);
  return tell(event, screen, fields);
}

/** A failure may hold more than an error record has, down to the headers of its request: only the record is told. */
export const toDetail = (failure?: ApiError) => {
  if (!failure) return '';
  // Fields are picked by name, so a property added to ApiError stays out of the events until it is
  // also listed here.
  const { error, title, description, messageDescription, displayType } = failure;
  return { error, title, description, messageDescription, displayType };
};

/**
 * An error "FA1" with the description "No" gives "FA1: No". Without an error only the colon and
 * the space remain.
 */
const toText = (error?: ApiError) => `${error?.error ?? ''}: ${error?.messageDescription ?? ''}`;

// Sign-in and registration

export const segmentSignInorSignUpViewed = (screen: string) =>
  tell('Sign In or Sign Up Viewed', screen, { function: SIGN_IN_SIGN_UP });

/**
 * The flag is sent as the text "true" or "false", not as a boolean.
 */
export const segmentSignInCompleted = (isEmailVerified: boolean, screen: string) =>
  record('segmentSignInCompleted', 'Sign In Completed', screen, {
    function: SIGN_IN_SIGN_UP,
    email_verified_flag: String(isEmailVerified),
  });

/**
 * The flag is fixed here: a sign-up is told with an unverified email, whatever the method.
 */
export const segmentSignUpCompleted = (screen: string, method?: string) =>
  record('segmentSignUpCompleted', 'Sign Up Completed', screen, {
    function: SIGN_IN_SIGN_UP,
    sign_up_method: method ?? '',
    email_verified_flag: 'false',
  });

export const segmentRewardsRegistrationStepViewed = (screen: string, step?: string) =>
  record('segmentRewardsRegistrationStepViewed', 'Rewards Registration Step Viewed', screen, {
    function: SIGN_IN_SIGN_UP,
    step_name: step ?? '',
  });

/**
 * With no fields given, tell falls back to an empty record and the event carries the header alone.
 */
export const segmentRewardsRegistrationStepCompleted = (screen: string) =>
  record('segmentRewardsRegistrationStepCompleted', 'Rewards Registration Step Completed', screen);

export const segmentRewardsRegistrationStepFailed = (screen: string, error?: ApiError, step?: string) =>
  record('segmentRewardsRegistrationStepFailed', 'Rewards Registration Step Failed', screen, {
    function: SIGN_IN_SIGN_UP,
    response_detail: toText(error),
    step_name: step ?? '',
  });

// Rewards

const rewardFields = (name?: string, type?: string) =>
  filled({ function: REWARDS, reward_name: name?.toLowerCase(), reward_type: type });

/**
 * The name is put in lower case, so "Free Sub" is told as "free sub", while the type keeps its
 * case.
 */
export const segmentRewardTapped = (screen: string, name?: string, type?: string) =>
  record('segmentRewardTapped', 'Reward Tapped', screen, rewardFields(name, type));

export const segmentRewardRedemptionCompleted = (screen: string, name?: string, type?: string) =>
  record('segmentRewardRedemptionCompleted', 'Reward Redemption Completed', screen, rewardFields(name, type));

/**
 * The error comes before the name and type here, unlike in the two recorders above, so arguments
 * can't be copied across by position.
 */
export const segmentRewardRedemptionFailed = (screen: string, error?: ApiError, name?: string, type?: string) =>
  record('segmentRewardRedemptionFailed', 'Reward Redemption Failed', screen, {
    ...rewardFields(name, type),
    response_detail: toText(error),
  });

// Errors

export const segmentLogErrorViewed = (errorCode?: string) =>
  record('segmentLogErrorViewed', ERROR_VIEWED, getCurrentRoute(getStoreState()?.nav)?.routeName ?? HOME_SCREEN, {
    function: 'error',
    error_code: errorCode ?? '',
  });
