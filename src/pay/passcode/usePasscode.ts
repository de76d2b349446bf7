/*
 * Takes a customer through confirming an email address with a six-character code. The visit
 * triggers `send`, which looks up the address, requests the code and starts the resend countdown.
 * What is typed comes in through `enter`, and a full code goes on to `verify`, which stores the
 * token in the app's state and sets a good verdict. A timer then calls `onVerified`. Both requests
 * run through `ask`, while two refs guard against checking or sending twice.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useInterval } from '#/common/hooks/useInterval';
import { useStable } from '#/common/hooks/useStable';
import type { ConfirmationModalProps } from '#/common/modal/ConfirmationModal';
import { DelayValue, MODAL_DISPLAY_MODE } from '#/foundation/constants';
import { dismissKeyboard } from '#/platform/keyboard';
import type { Navigation } from '#/router/types';
import { useVisit } from '#/router/useVisit';
import { hideLoadingAction, noAction, showLoadingAction } from '#/state/actions/app/common';
import { openModalAction } from '#/state/actions/app/modal';
import { setPaymentTokenAction } from '#/state/actions/session/session';
import { useAppDispatch } from '#/state/hooks';
import {
  findEmailAddress,
  getKnownEmailAddress,
  OTP_INLINE_DEFAULT_ERROR_MESSAGE,
  requestOTP,
  verifyOtpCode,
} from '#/state/services/pay/passcode';
import { getErrorMessage, isAccountBlockedError, isMaxOtpCodeTrailError } from '#/state/services/session/authErrors';

export const OTP_MAX_LENGTH = 6;
export const BLOCKED_ACCOUNT_ERROR =
  'Your account has been blocked after multiple code verification attempts. Check your email for instructions to unblock it.';
export const MAX_ATTEMPT__ERROR =
  'You reached the maximum attempts with this code. Tap the link below to receive a new code.';

const SECONDS_TO_RESEND = 15;

type Verdict = { isVerified: boolean; text: string };

/**
 * The order matters: a blocked account and a used-up code get their own fixed texts, and only
 * other errors show their own message, or the default where that is empty.
 */
function toVerdict(error: unknown): Verdict {
  const text = isAccountBlockedError(error)
    ? BLOCKED_ACCOUNT_ERROR
    : isMaxOtpCodeTrailError(error)
      ? MAX_ATTEMPT__ERROR
      : getErrorMessage(error) || OTP_INLINE_DEFAULT_ERROR_MESSAGE;
  return { isVerified: false, text };
}

type Settings = {
  navigation: Navigation;
  /** The customer gives up. */
  onLeave: () => void;
  /** The token is there, and the customer has read so. */
  onVerified: () => void;
};

/** Sends a passcode to the customer and trades what was typed for the token that lets a card be added. */
export function usePasscode({ navigation, onLeave, onVerified }: Settings) {
  const dispatch = useAppDispatch();
  const [address, setAddress] = useState(getKnownEmailAddress);
  const [otp, setOtp] = useState('');
  const [verdict, setVerdict] = useState<Verdict>();
  const [countdown, setCountdown] = useState(SECONDS_TO_RESEND);
  const [isCounting, setIsCounting] = useState(false);
  // Set by a full code and released only by `refuse`, so after a success further typing stays
  // ignored.
  const isBusy = useRef(false);
  // True until a send begins, and again after one fails. Being a ref, it is read at its latest
  // value without a redraw.
  const isLetterWanted = useRef(true);

  // From 1 the count goes to 0, and the delay then becomes 0 as well. It is also 0 before a letter
  // has gone out.
  useInterval(() => setCountdown(Math.max(0, countdown - 1)), isCounting && countdown > 0 ? DelayValue.ONE_SECOND : 0);

  /** The overlay covers the page until the answer. A customer who has left hears no more of it. */
  async function ask<Answer>(
    request: () => Promise<Answer>,
    take: (answer: Answer) => void,
    fail: (error: unknown) => void,
  ) {
    dispatch(showLoadingAction());
    try {
      const answer = await request();
      if (navigation.isOpen()) take(answer);
    } catch (error) {
      if (navigation.isOpen()) fail(error);
    } finally {
      // Runs however the request ended, also for a customer who has left, so the overlay can't
      // stay behind.
      dispatch(hideLoadingAction());
    }
  }

  const openDialog = (dialog: Omit<ConfirmationModalProps, 'ref'>) =>
    dispatch(openModalAction('CONFIRMATION_MODAL', { title: 'Something Went Wrong', ...dialog }));

  // `resend` is declared further down, which works because it is read only when the dialog is
  // built.
  const offerAnother = () =>
    openDialog({
      content: "We're sorry! An unexpected error occurred. Would you like to try again?",
      closeText: 'Resend Code',
      dismissText: 'Back',
      displayMode: MODAL_DISPLAY_MODE.VERTICAL,
      action: resend,
      dismissAction: onLeave,
    });

  async function sendLetter() {
    const found = await findEmailAddress();
    // Set before the code is requested, so that `verify` sends the code along with the address it
    // went to.
    setAddress(found);
    await requestOTP(found);
  }

  function send() {
    isLetterWanted.current = false;
    return ask(
      sendLetter,
      () => setIsCounting(true),
      () => {
        // Comes before the focus check: if another page covers this one, no dialog opens and the
        // next resume sends again.
        isLetterWanted.current = true;
        if (navigation.isFocused()) offerAnother();
      },
    );
  }

  // From the dialog too it goes to the address that is known by then.
  const resend = useStable(() => {
    // A blocked account gets the explanation again and no new letter; its verdict stays.
    if (verdict?.text === BLOCKED_ACCOUNT_ERROR) {
      openDialog({ content: BLOCKED_ACCOUNT_ERROR, closeText: 'OK', isConfirmationModal: false, action: noAction() });
      return;
    }
    setOtp('');
    setVerdict(undefined);
    // Counting starts anew only when the letter is out, so `canResend` is false until then.
    setIsCounting(false);
    setCountdown(SECONDS_TO_RESEND);
    send();
  });

  function refuse(error: unknown) {
    setVerdict(toVerdict(error));
    setOtp('');
    isBusy.current = false;
  }

  const verify = (code: string) =>
    ask(
      () => verifyOtpCode({ email: address.trim(), otp: code }),
      ({ access_token: token }) => {
        // An answer without a token counts as a failure, although the request itself succeeded.
        if (!token) return refuse(undefined);
        dispatch(setPaymentTokenAction(token));
        setVerdict({ isVerified: true, text: 'Successfully Verified!' });
      },
      refuse,
    );

  function enter(code: string) {
    if (isBusy.current) return;
    // Emptying the field leaves the verdict standing, so the reason for a refusal stays readable
    // until something is typed.
    if (code) setVerdict(undefined);
    setOtp(code);
    // Five characters only update the field; the sixth sends the code.
    if (code.length < OTP_MAX_LENGTH) return;
    isBusy.current = true;
    dismissKeyboard();
    verify(code);
  }

  // A second letter would end the first one's code.
  useVisit(navigation, { begin: send, resume: () => isLetterWanted.current && send() });

  const isVerified = verdict?.isVerified === true;
  // Calls the latest `onVerified` without being a dependency, so a redraw doesn't restart the
  // second of waiting. Unmounting cancels it.
  const goOn = useEffectEvent(onVerified);
  useEffect(() => {
    if (!isVerified) return;
    const timer = setTimeout(() => goOn(), DelayValue.ONE_SECOND);
    return () => clearTimeout(timer);
  }, [isVerified]);

  return { address, otp, verdict, countdown, canResend: isCounting && countdown === 0, enter, resend };
}
