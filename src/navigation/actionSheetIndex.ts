import type { DialogTable } from '../common/modal/dialogLayer';

/** Every bottom sheet by the name that opens it. */
export const ACTION_SHEET_MODAL_INDEX: DialogTable = {};
