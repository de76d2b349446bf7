import { dialog } from '#/common/modal/dialog';
import { later } from '#/foundation/later';
import type { HandedTo } from '#/state/actions/app/modal';
import type { TobaccoOfferDetailsActionSheet } from './TobaccoOfferDetailsActionSheet';

declare module '#/state/actions/app/modal' {
  interface Sheets {
    TOBACCO_OFFER_DETAILS_ACTION_SHEET_MODAL: HandedTo<typeof TobaccoOfferDetailsActionSheet>;
  }
}

const tobaccoSheet = later(() => import('./screens'));

/** The bottom sheets of this feature, by the names that open them. */
export const tobaccoSheets = {
  TOBACCO_OFFER_DETAILS_ACTION_SHEET_MODAL: dialog(tobaccoSheet('TobaccoOfferDetailsActionSheet')),
};
