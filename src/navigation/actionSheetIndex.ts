import { reviewOrderSheets } from '#/checkout/review-order/sheets';
import { ExampleActionSheetModal } from '#/common/actionSheet/ExampleActionSheetModal';
import { dialog } from '#/common/modal/dialog';
import type { DialogEntry } from '#/common/modal/dialogLayer';
import { bagSheets } from '#/order/bag/sheets';
import { rewardsSheets } from '#/rewards/sheets';
import type { HandedTo, Sheets } from '#/state/actions/app/modal';
import { tobaccoSheets } from '#/tobacco-loyalty/sheets';

declare module '#/state/actions/app/modal' {
  interface Sheets {
    EXAMPLE_ACTION_SHEET_MODAL: HandedTo<typeof ExampleActionSheetModal>;
  }
}

/** Every bottom sheet by the name that opens it. */
export const ACTION_SHEET_MODAL_INDEX: Readonly<Record<keyof Sheets, DialogEntry>> = {
  EXAMPLE_ACTION_SHEET_MODAL: dialog(() => ExampleActionSheetModal),
  ...bagSheets,
  ...reviewOrderSheets,
  ...tobaccoSheets,
  ...rewardsSheets,
};
