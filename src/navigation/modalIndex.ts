import { ConfirmationModal } from '../common/modal/ConfirmationModal';
import type { DialogTable } from '../common/modal/dialogLayer';
import { ErrorModal } from '../common/modal/ErrorModal';

/** Every dialog by the name that opens it. */
export const MODAL_INDEX: DialogTable = {
  ERROR_MODAL: {
    get dialog() {
      return ErrorModal;
    },
  },
  CONFIRMATION_MODAL: {
    get dialog() {
      return ConfirmationModal;
    },
  },
};
