/*
 * Ties two sheet names to their components: the declaration types what each sheet is handed, and
 * the exported map holds the dialog that shows it.
 */
import { dialog } from '#/common/modal/dialog';
import { later } from '#/foundation/later';
import type { HandedTo } from '#/state/actions/app/modal';
import type { CustomTipActionSheetModal } from './CustomTipActionSheetModal';
import type { PromoCode } from './PromoCode';

declare module '#/state/actions/app/modal' {
  interface Sheets {
    CUSTOM_TIP_ACTION_SHEET_MODAL: HandedTo<typeof CustomTipActionSheetModal>;
    PROMO_CODE_ACTION_SHEET_MODAL: HandedTo<typeof PromoCode>;
  }
}

/**
 * The components above are imported as types only, which leaves loading their code to this import.
 */
const reviewSheet = later(() => import('./screens'));

export const reviewOrderSheets = {
  CUSTOM_TIP_ACTION_SHEET_MODAL: dialog(reviewSheet('CustomTipActionSheetModal')),
  PROMO_CODE_ACTION_SHEET_MODAL: dialog(reviewSheet('PromoCode')),
};
