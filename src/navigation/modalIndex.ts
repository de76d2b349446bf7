/*
 * Ties the name that opens a dialog to the component that draws it, once as a type and once as a
 * value. The names declared here are merged into `Dialogs`, and `MODAL_INDEX` has to hold an entry
 * for each key of that interface, so a name declared without an entry doesn't compile. The
 * confirmation, error and loading dialogs are imported directly and are there as soon as this
 * module is; the others declared here come through a dynamic import.
 */
import { ConfirmationModal } from '#/common/modal/ConfirmationModal';
import { dialog } from '#/common/modal/dialog';
import type { DialogEntry } from '#/common/modal/dialogLayer';
import { ErrorModal } from '#/common/modal/ErrorModal';
import { LoadingModal } from '#/common/modal/LoadingModal';
import type * as laterDialogs from '#/common/modal/laterDialogs';
import { later } from '#/foundation/later';
import { fuelDialogs } from '#/fuel/dialogs';
import { profileDialogs } from '#/profile/dialogs';
import { rewardsDialogs } from '#/rewards/dialogs';
import type { Dialogs, HandedTo } from '#/state/actions/app/modal';

declare module '#/state/actions/app/modal' {
  interface Dialogs {
    /**
     * `laterDialogs` is imported as a type only, so naming its components here is erased when
     * compiled. A value import would load that module together with this one and defeat the
     * dynamic import below.
     */
    ADDED_TO_BAG_MODAL: HandedTo<typeof laterDialogs.AddedToBagModal>;
    CONFIRMATION_MODAL: HandedTo<typeof ConfirmationModal>;
    CURBSIDE_INSTRUCTIONS_MODAL: HandedTo<typeof laterDialogs.CurbsideInstructionsModal>;
    CVV_MODAL: HandedTo<typeof laterDialogs.CvvHelpModal>;
    DEFAULT_PAYMENT_MODAL: HandedTo<typeof laterDialogs.DefaultPaymentModal>;
    EDIT_NAME_MODAL: HandedTo<typeof laterDialogs.EditNameModal>;
    ERROR_MODAL: HandedTo<typeof ErrorModal>;
    EXAMPLE_MODAL: HandedTo<typeof laterDialogs.ExampleModal>;
    FAVORITE_MODAL: HandedTo<typeof laterDialogs.FavoriteModal>;
    LOADING_MODAL: HandedTo<typeof LoadingModal>;
    /**
     * Key and component need not share a name. The pairing stands here and again in `MODAL_INDEX`,
     * where the value type is the same `DialogEntry` for each key, so the record type alone
     * doesn't notice when the two drift apart: change both together.
     */
    MENU_ITEM_OPTIONALS_MODAL: HandedTo<typeof laterDialogs.MultiSelectOptionalsModal>;
    ORDER_BAG_FEE_MODAL: HandedTo<typeof laterDialogs.OrderBagFeeModal>;
    ORDER_CONFIRMATION_MODAL: HandedTo<typeof laterDialogs.OrderConfirmationModal>;
    RENAME_FAVORITE_MODAL: HandedTo<typeof laterDialogs.RenameFavoriteModal>;
    SAVE_WARNING_MODAL: HandedTo<typeof laterDialogs.SaveWarningModal>;
    STORE_CONFIRMATION_MODAL: HandedTo<typeof laterDialogs.StoreConfirmationModal>;
    SUCCESS_MODAL: HandedTo<typeof laterDialogs.SuccessModal>;
    VERIFY_ORDER_STORE_LOCATION_MODAL: HandedTo<typeof laterDialogs.VerifyOrderStoreLocationModal>;
    WHATS_NEW_MODAL: HandedTo<typeof laterDialogs.WhatsNewModal>;
  }
}

/**
 * The import sits inside a function, so evaluating this module doesn't start it. The names passed
 * to `laterDialog` below are those of the exports, not the keys that open the dialogs.
 */
const laterDialog = later(() => import('#/common/modal/laterDialogs'));

/** Every dialog by the name that opens it. */
export const MODAL_INDEX: Readonly<Record<keyof Dialogs, DialogEntry>> = {
  ...profileDialogs,
  ...fuelDialogs,
  ...rewardsDialogs,
  ADDED_TO_BAG_MODAL: dialog(laterDialog('AddedToBagModal')),
  CONFIRMATION_MODAL: dialog(() => ConfirmationModal),
  CURBSIDE_INSTRUCTIONS_MODAL: dialog(laterDialog('CurbsideInstructionsModal')),
  CVV_MODAL: dialog(laterDialog('CvvHelpModal')),
  DEFAULT_PAYMENT_MODAL: dialog(laterDialog('DefaultPaymentModal')),
  EDIT_NAME_MODAL: dialog(laterDialog('EditNameModal')),
  ERROR_MODAL: dialog(() => ErrorModal),
  EXAMPLE_MODAL: dialog(laterDialog('ExampleModal')),
  FAVORITE_MODAL: dialog(laterDialog('FavoriteModal')),
  LOADING_MODAL: dialog(() => LoadingModal),
  MENU_ITEM_OPTIONALS_MODAL: dialog(laterDialog('MultiSelectOptionalsModal')),
  ORDER_BAG_FEE_MODAL: dialog(laterDialog('OrderBagFeeModal')),
  ORDER_CONFIRMATION_MODAL: dialog(laterDialog('OrderConfirmationModal')),
  RENAME_FAVORITE_MODAL: dialog(laterDialog('RenameFavoriteModal')),
  SAVE_WARNING_MODAL: dialog(laterDialog('SaveWarningModal')),
  STORE_CONFIRMATION_MODAL: dialog(laterDialog('StoreConfirmationModal')),
  SUCCESS_MODAL: dialog(laterDialog('SuccessModal')),
  VERIFY_ORDER_STORE_LOCATION_MODAL: dialog(laterDialog('VerifyOrderStoreLocationModal')),
  WHATS_NEW_MODAL: dialog(laterDialog('WhatsNewModal')),
};
