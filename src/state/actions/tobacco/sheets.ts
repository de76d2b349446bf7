import { OpenActionSheetModalAction, type Sheets } from '#/state/actions/app/modal';

export const tobaccoOfferDetailsActionSheetModalAction = (sheet: Sheets['TOBACCO_OFFER_DETAILS_ACTION_SHEET_MODAL']) =>
  OpenActionSheetModalAction('TOBACCO_OFFER_DETAILS_ACTION_SHEET_MODAL', sheet, {
    hasDismissButton: false,
    hasBlurredBackground: false,
    closeWithModalTouch: true,
  });
