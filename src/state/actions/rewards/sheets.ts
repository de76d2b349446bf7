import { type ModalConfig, OpenActionSheetModalAction, openModalAction, type Sheets } from '#/state/actions/app/modal';

/** These sheets have their own way out; a touch beside them is another. */
export const offerSheetShape: ModalConfig = {
  hasDismissButton: false,
  hasBlurredBackground: false,
  closeWithModalTouch: true,
};

export const offerDetailsActionSheetModalAction = (sheet: Sheets['OFFER_DETAILS_ACTION_SHEET_MODAL']) =>
  OpenActionSheetModalAction('OFFER_DETAILS_ACTION_SHEET_MODAL', sheet, offerSheetShape);
export const extrasOfferDetailsActionSheetModalAction = (sheet: Sheets['EXTRAS_OFFERS_DETAILS_ACTION_SHEET_MODAL']) =>
  OpenActionSheetModalAction('EXTRAS_OFFERS_DETAILS_ACTION_SHEET_MODAL', sheet, offerSheetShape);
export const punchCardActionSheetModalAction = (sheet: Sheets['PUNCH_CARD_ACTION_SHEET_MODAL']) =>
  OpenActionSheetModalAction('PUNCH_CARD_ACTION_SHEET_MODAL', sheet, offerSheetShape);
/** What can still go into the order, from its bag. */
export const offerBagDetailsActionSheetModalAction = () =>
  OpenActionSheetModalAction('OFFER_BAG_DETAILS_ACTION_SHEET_MODAL', null, offerSheetShape);

/** What rewards can't do without a network. */
export const rewardsOfflineDisclaimerModalOpenAction = (dialog: { content: string; extraContent?: string }) =>
  openModalAction('REWARDS_OFFLINE_DISCLAIMER_MODAL', dialog);
