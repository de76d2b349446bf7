import { ExampleActionSheetModal } from '../common/actionSheet/ExampleActionSheetModal';
import { dialog } from '../common/modal/dialog';
import type { DialogTable } from '../common/modal/dialogLayer';

/** Every bottom sheet by the name that opens it. */
export const ACTION_SHEET_MODAL_INDEX: DialogTable = {
  EXAMPLE_ACTION_SHEET_MODAL: dialog(() => ExampleActionSheetModal),
};
