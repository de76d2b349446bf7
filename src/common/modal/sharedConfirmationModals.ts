// Questions that screens of several features ask in the same words.

import { TOBACCO_OFFER_NOTES } from '#/foundation/constants';
import type { Position } from '#/foundation/distance';
import { backAction, navigateAction, resetAction, to } from '#/router/actions';
import { noAction } from '#/state/actions/app/common';
import { type Deed, type HandedTo, openModalAction } from '#/state/actions/app/modal';
import { trackEditEmailModalButtonChoice, trackSocialUnlinkConfirmationChoice } from '#/state/analytics/account';
import { trackFuelLocationModalButton } from '#/state/analytics/fuel';
import type { ConfirmationModal } from './ConfirmationModal';

const config = { hasBlurredBackground: true };
const ask = (props: HandedTo<typeof ConfirmationModal>) => openModalAction('CONFIRMATION_MODAL', props, config);

/** Leaves a sign-up that came from a social account. */
export const socialBackWarningModal = ask({
  title: 'Are you sure?',
  content: 'To sign in another way, tap OK.\nTo continue with your current selection, tap Cancel.',
  action: backAction(),
});

export const ageRestrictedTermsModal = ask({
  title: 'Age Restricted Terms',
  content: TOBACCO_OFFER_NOTES,
  closeText: 'Got It!',
  isConfirmationModal: false,
});

/** Leaves an order that began with a favourite or recent item. */
export const OrderConfirmationModal = openModalAction('ORDER_CONFIRMATION_MODAL', null, config);

export const editEmailWarningModal = ask({
  title: 'Edit your Email Address',
  content:
    'Changing your email address will automatically sign you out of the app. Are you sure you want to edit your email address?',
  closeText: 'Yes',
  dismissText: 'No',
  action: navigateAction(to('EditEmail')),
  onSuccessFunction: () => trackEditEmailModalButtonChoice(true),
  onDismissFunction: () => trackEditEmailModalButtonChoice(false),
});

/** Opened again and again while the customer waits at the curb. */
export const parkingSpotReminderModal = openModalAction(
  'CONFIRMATION_MODAL',
  {
    title: 'Still at the store?',
    content: 'Enter your spot or pump number and tap on Submit.',
    isConfirmationModal: false,
    action: noAction(),
  },
  { hasDismissButton: false, hasBlurredBackground: true },
);

export const socialUnlinkModalText = (needsPassword: boolean) =>
  `${needsPassword ? 'Once you unlink your account you will need to add a valid password. ' : ''}Are you sure you want to unlink?`;

export const socialUnlinkConfirmModal = (action: Deed, provider = 'Social', needsPassword = false) =>
  ask({
    title: `Unlink from ${provider}`,
    content: socialUnlinkModalText(needsPassword),
    closeText: 'Yes',
    dismissText: 'No',
    action,
    onSuccessFunction: () => trackSocialUnlinkConfirmationChoice(provider, true),
    onDismissFunction: () => trackSocialUnlinkConfirmationChoice(provider, false),
  });

/** Back to the list of fuel stores, with the tabs beneath it. */
const changeFuelStore = (coords?: Position) =>
  resetAction(1, [navigateAction(to('Tabs')), navigateAction(to('FuelStoresList', { coords }))]);

export const wrongStoreModal = (onContinue: () => void, coords?: Position) =>
  openModalAction(
    'CONFIRMATION_MODAL',
    {
      title: 'Wrong Store?',
      content: 'Please check your selected store and only continue if it is correct.',
      closeText: 'Continue',
      dismissText: 'Change Store',
      onSuccessFunction: () => {
        trackFuelLocationModalButton(true);
        onContinue();
      },
      onDismissFunction: () => trackFuelLocationModalButton(false),
      dismissAction: changeFuelStore(coords),
    },
    { hasDismissButton: false, hasBlurredBackground: true },
  );
