/*
 * Takes a new customer through registration: it creates the account, sends the email again and
 * checks whether an address already has an account. Creation works out the next screen before the
 * call, and on failure goes Home and explains why in a dialog. The other two epics share
 * `failSignedUp`, which offers a new sign-in where the old one no longer holds. Each epic catches
 * errors in the stream of the single request, so it goes on listening after a failure.
 */
import { catchError, concat, map, mergeMap, of, switchMap } from 'rxjs';
import { validateRewardNumber } from '#/foundation/cardValidationHelpers';
import { isAgeVerificationFeatureEnabled } from '#/foundation/commonUtils';
import { Auth0Prompt } from '#/foundation/constants';
import { captureException } from '#/foundation/crashReport';
import {
  type ApiError,
  ErrorDisplayType,
  ErrorMapping,
  unreadableReply,
  validateErrorWrapper,
} from '#/foundation/errors';
import { capitalize } from '#/foundation/formatters';
import { navigateAction, resetAction, to } from '#/router/actions';
import type { AppAction } from '#/state/actions';
import * as registration from '#/state/actions/account/registration';
import { hideLoadingAction } from '#/state/actions/app/common';
import { openModalAction } from '#/state/actions/app/modal';
import { auth0UniversalLoginAction, registerSocialLoginAction } from '#/state/actions/session/login';
import { trackSubmitSocialEmailAddressLink } from '#/state/analytics/account';
import { branchCreateAccountOrSignIn } from '#/state/analytics/attributionEvents';
import {
  segmentRewardsRegistrationStepCompleted,
  segmentRewardsRegistrationStepFailed,
} from '#/state/analytics/customerDataEvents';
import { trackRegisterRewardCardId } from '#/state/analytics/rewardsCard';
import { CDP_REGISTRATION_PAGE_MESSAGES, REGISTRATION_2 } from '#/state/analytics/vocabulary';
import { epicFailureActionErrorHandler, errorModalOpenAction } from '#/state/epics/failure';
import type { Epic } from '#/state/epics/runner';
import type * as service from '#/state/services/account/registration';
import { isSignUpOver } from '#/state/services/api/identities';
import { isUndecided } from '#/state/services/api/lostAnswers';
import type { RootState } from '#/state/storeRef';

const STEP_2 = CDP_REGISTRATION_PAGE_MESSAGES.MOBILE_REGISTRATION_STEP2;

/**
 * Runs only after a reply with a customer ID. `validateRewardNumber` gives something truthy for a
 * wrong number, hence the negation: “123” is recorded as “get new card”, as is an empty field.
 */
function trackCreation({ customerDetailsStep2: { rewardCardId } }: registration.CustomerDetails) {
  segmentRewardsRegistrationStepCompleted(STEP_2);
  branchCreateAccountOrSignIn(REGISTRATION_2);
  // A wrong number was left out.
  const select = rewardCardId && !validateRewardNumber(rewardCardId) ? 'add a card' : 'get new card';
  trackRegisterRewardCardId({ action: 'complete', select, app_screen_view: REGISTRATION_2 });
}

/**
 * The list holds Home alone, and 0 is its index.
 */
const returnHome = () => resetAction(0, [navigateAction(to('HomeScreen'))]);

/** The way on is the sign-in: it leads to the step that is still missing, whatever has become of the account. */
function explain(error: ApiError): ApiError {
  // A lost answer gets its own words even if the error brings a description. Otherwise the
  // description is used, and the fixed sentence steps in where it is null or undefined. A lost
  // connection thus reads “The connection was lost while we set up your account. Sign in to go
  // on.”
  const reason = isUndecided(error)
    ? 'The connection was lost while we set up your account.'
    : (error.messageDescription ?? 'We couldn’t set up your account.');
  // The spread comes first, so that the fields below replace those of the error while its code
  // stays.
  return {
    ...error,
    displayType: ErrorDisplayType.CUSTOM_DIALOG,
    title: 'Your Account Isn’t Ready Yet',
    messageDescription: `${reason} Sign in to go on.`,
  };
}

export const createAccountEpic =
  (createAccount: typeof service.createAccount): Epic =>
  (on, getState) =>
    on(registration.CREATE_ACCOUNT).pipe(
      switchMap(({ customerDetails, isSocialAccount }) => {
        const { canAccessAgeRestrictedProducts } = customerDetails.customerDetailsStep2;
        // Worked out once, before the call, because the success and the fraud branch must lead to
        // the same screen. Both the customer's wish and the feature's preference are needed for
        // the age check.
        const goOn =
          canAccessAgeRestrictedProducts && isAgeVerificationFeatureEnabled(getState().session.preferences)
            ? navigateAction(to('AgeVerification'))
            : navigateAction(to('RegistrationStep3', { registration: true }));

        return createAccount(customerDetails, isSocialAccount).pipe(
          mergeMap(reply => {
            // An answer without an ID is no proof of an account, even if the request went through.
            // The throw lands in the `catchError` below, before anything is tracked as completed.
            if (!reply.customerID) throw unreadableReply;
            trackCreation(customerDetails);
            return [registration.createAccountSuccessAction(reply), goOn];
          }),
          catchError(raw => {
            const error = validateErrorWrapper(raw);
            // A fraud learns nothing: it looks like any other account.
            if (error.error === ErrorMapping.FRAUDULENT_EMAIL_ADDRESS) {
              // The empty reply keeps an ID out of the state. Neither the completed nor the failed
              // step is tracked here.
              return of(registration.createAccountSuccessAction({}), goOn);
            }
            if (error.error === ErrorMapping.AUTH0_INVALID_USER) {
              // The message says only which kind of sign-up it was. The failed step is not tracked
              // for this error.
              const report = new Error(`token-mismatch ${isSocialAccount ? 'social' : 'username'}`);
              captureException(report, { extra: { caughtIn: 'createAccountEpic' } });
            } else {
              segmentRewardsRegistrationStepFailed(REGISTRATION_2, error, STEP_2);
            }
            // `concat` starts the failure handler only after the reset has gone out. The other way
            // round, the reset to Home would come after the dialog had been asked for. Confirming
            // the dialog clears the account info, so that the next try starts empty.
            return concat(
              of(returnHome()),
              epicFailureActionErrorHandler(explain(error), registration.createAccountFailureAction, {
                confirmAction: registration.clearAccountInfoAction(),
              }),
            );
          }),
        );
      }),
    );

/** Whoever comes back to a half-finished registration on another day can try again for ever: only signing in helps. */
function failSignedUp(raw: unknown, failureAction: (error: ApiError) => AppAction, { deviceSettings }: RootState) {
  const error = validateErrorWrapper(raw);
  // Other errors take the usual path. “SE401” and “Token expired-415” are among those that count
  // as over.
  if (!isSignUpOver(error)) {
    return epicFailureActionErrorHandler(error, failureAction, { isAwaited: true });
  }
  const explained = {
    title: 'Please Sign In Again',
    messageDescription: 'It’s been a while since you signed in. Sign in once more, and go on from there.',
  };
  // The failure action gets the error unchanged, and only the dialog gets the new title and text,
  // which win because they are spread last. The failure goes out first, so the state has left its
  // loading phase before the dialog opens.
  return of(
    failureAction(error),
    errorModalOpenAction({
      error: { ...error, ...explained },
      shouldShowErrorCode: false,
      confirmText: 'Sign In',
      confirmAction: auth0UniversalLoginAction(deviceSettings.deviceUniqueId, Auth0Prompt.LOGIN),
      hasDismissButton: true,
    }),
  );
}

/**
 * With `mergeMap` a second request doesn't cancel the first, so each one reports its own result.
 * The state is read only when a request fails.
 */
export const createResendEmailEpic =
  (resendEmail: typeof service.resendEmail): Epic =>
  (on, getState) =>
    on(registration.RESEND_EMAIL).pipe(
      mergeMap(({ customerID }) =>
        resendEmail(customerID).pipe(
          map(registration.resendEmailSuccessAction),
          catchError(error => failSignedUp(error, registration.resendEmailFailureAction, getState())),
        ),
      ),
    );

/**
 * The address already has an account, so the button leads to linking the social sign-in to it and
 * not to another registration.
 */
const invitation = (socialSource: string) =>
  openModalAction(
    'CONFIRMATION_MODAL',
    {
      title: 'Almost done!',
      content: `Now, let's sign in and complete the link to your ${capitalize(socialSource)} sign in.`,
      closeText: 'Sign In',
      isConfirmationModal: false,
      action: registerSocialLoginAction(),
    },
    { hasBlurredBackground: true },
  );

/**
 * Only the latest address counts: a newer request drops the answer to an older one.
 */
export const createVerifyEmailEpic =
  (postVerifyEmail: typeof service.postVerifyEmail): Epic =>
  (on, getState) =>
    on(registration.VERIFY_EMAIL).pipe(
      switchMap(({ email, socialSource, firstName, lastName }) =>
        postVerifyEmail(email).pipe(
          mergeMap(({ emailFound }) => {
            // The comparison turns a missing `emailFound` into false, so that the tracking gets a
            // plain boolean.
            trackSubmitSocialEmailAddressLink(emailFound === true);
            if (emailFound) return [hideLoadingAction(), invitation(socialSource)];
            // Anything but a truthy `emailFound` is taken for a new address. The details are
            // loaded before the first step opens, so that they are in the state by the time the
            // screen needs them.
            return [
              hideLoadingAction(),
              registration.loadAuth0UserDetailsAction({ email, firstName, lastName }),
              navigateAction(to('RegistrationStep1')),
            ];
          }),
          catchError(error => failSignedUp(error, registration.verifyEmailFailureAction, getState())),
        ),
      ),
    );
