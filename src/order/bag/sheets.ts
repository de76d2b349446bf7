/*
 * Registers the two add-to-bag sheets, once as types and once as dialogs. The components are
 * imported here as types only, which leaves no import at run time; their code comes through the
 * dynamic import.
 */
import { dialog } from '#/common/modal/dialog';
import { later } from '#/foundation/later';
import type { HandedTo } from '#/state/actions/app/modal';
import type { AddToBagComboItemDetailActionSheetModal } from './AddToBagComboItemDetailActionSheetModal';
import type { AddToBagItemDetailActionSheetModal } from './AddToBagItemDetailActionSheetModal';

declare module '#/state/actions/app/modal' {
  // Merges with the interface of that module, so these keys must match those of bagSheets.
  interface Sheets {
    ADD_TO_BAG_ITEM_DETAIL_ACTION_SHEET_MODAL: HandedTo<typeof AddToBagItemDetailActionSheetModal>;
    ADD_TO_BAG_COMBO_ITEM_DETAIL_ACTION_SHEET_MODAL: HandedTo<typeof AddToBagComboItemDetailActionSheetModal>;
  }
}

const bagSheet = later(() => import('./screens'));

export const bagSheets = {
  ADD_TO_BAG_ITEM_DETAIL_ACTION_SHEET_MODAL: dialog(bagSheet('AddToBagItemDetailActionSheetModal')),
  ADD_TO_BAG_COMBO_ITEM_DETAIL_ACTION_SHEET_MODAL: dialog(bagSheet('AddToBagComboItemDetailActionSheetModal')),
};
