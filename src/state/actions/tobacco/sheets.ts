/*
 * Opens the sheet with a tobacco offer's details, passing the same `offerSheetShape` that the
 * rewards sheets export.
 */
import { OpenActionSheetModalAction, type Sheets } from '#/state/actions/app/modal';
import { offerSheetShape } from '#/state/actions/rewards/sheets';

export const tobaccoOfferDetailsActionSheetModalAction = (sheet: Sheets['TOBACCO_OFFER_DETAILS_ACTION_SHEET_MODAL']) =>
  OpenActionSheetModalAction('TOBACCO_OFFER_DETAILS_ACTION_SHEET_MODAL', sheet, offerSheetShape);
