import type { Day } from '#/foundation/age';
import { MODAL_DISPLAY_MODE } from '#/foundation/constants';
import type { ApiError } from '#/foundation/errors';
import type { Sent } from '#/foundation/sent';
import { type Deed, openModalAction } from '#/state/actions/app/modal';

export const GET_VERIFY_AGE_URL = 'GET_VERIFY_AGE_URL';
export const GET_VERIFY_AGE_URL_SUCCESS = 'GET_VERIFY_AGE_URL_SUCCESS';
/** The blank at the end belongs to it, and to the next one. */
export const GET_VERIFY_AGE_URL_FAILURE = 'GET_VERIFY_AGE_URL_FAILURE ';
export const READ_PROVED_AGE = 'READ_PROVED_AGE';
export const UPDATE_IS_AGE_VERIFIED = 'UPDATE_IS_AGE_VERIFIED ';

/** Hears how the outside service's page ended: "PASS", or anything else. */
export type UpdateVerificationStatus = (status: unknown) => void;

type AgeCheck = {
  /** Somebody who has only signed up is known to the identity provider alone. */
  isLoggedIn: boolean;
  customerID?: string | null;
  birthdate?: Day;
  updateVerificationStatus?: UpdateVerificationStatus;
};

export type VerifyAgeReply = Sent<{ url: string }>;

export const getVerifyAgeUrlAction = (check: AgeCheck) => ({ ...check, type: GET_VERIFY_AGE_URL }) as const;
export const getVerifyAgeUrlSuccessAction = (response: VerifyAgeReply) =>
  ({ type: GET_VERIFY_AGE_URL_SUCCESS, response }) as const;
export const getVerifyAgeUrlFailureAction = (error: ApiError) => ({ type: GET_VERIFY_AGE_URL_FAILURE, error }) as const;
/** The page may have found out the age without saying so, or have said so from another site than its link names. */
export const readProvedAgeAction = (updateVerificationStatus: UpdateVerificationStatus) =>
  ({ type: READ_PROVED_AGE, updateVerificationStatus }) as const;
export const updateIsAgeVerifiedAction = (status: boolean) => ({ type: UPDATE_IS_AGE_VERIFIED, status }) as const;

export type TobaccoQuestion = {
  /** Changes have just been saved on the way here. */
  isStateChange: boolean;
  isEditPersonalScreen: boolean;
  /** Gives what follows either answer. */
  action: (isTobaccoWanted: boolean) => Deed;
};

const QUESTION = 'Before we get started, would you also like to receive Tobacco Bonus Offers in the App?';

/** Comes before the outside service's page, which opens whatever the answer. */
export function openAgeVerifyConfirmationModalAction({ isStateChange, isEditPersonalScreen, action }: TobaccoQuestion) {
  const saved = isEditPersonalScreen ? 'personal info' : 'preferences & settings';
  return openModalAction('CONFIRMATION_MODAL', {
    title: 'Tobacco Bonus Offers',
    content: isStateChange
      ? `Great! We’ve saved any updates to your ${saved} in order to continue. ${QUESTION}`
      : QUESTION,
    closeText: 'Yes',
    dismissText: 'No',
    action: action(true),
    dismissAction: action(false),
    displayMode: MODAL_DISPLAY_MODE.HORIZONTAL,
  });
}
