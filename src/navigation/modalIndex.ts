import { AddedToBagModal } from '../common/modal/AddedToBagModal';
import { AgeVerifiedModal } from '../common/modal/AgeVerifiedModal';
import { CheckoutRewardRedemptionWarningModal } from '../common/modal/CheckoutRewardRedemptionWarningModal';
import { ConfirmationModal } from '../common/modal/ConfirmationModal';
import { CurbsideInstructionsModal } from '../common/modal/CurbsideInstructionsModal';
import { CvvHelpModal } from '../common/modal/CvvHelpModal';
import { DefaultPaymentModal } from '../common/modal/DefaultPaymentModal';
import { dialog } from '../common/modal/dialog';
import type { DialogEntry } from '../common/modal/dialogLayer';
import { EditNameModal } from '../common/modal/EditNameModal';
import { ErrorModal } from '../common/modal/ErrorModal';
import { ExampleModal } from '../common/modal/ExampleModal';
import { FavoriteModal } from '../common/modal/FavoriteModal';
import { FuelRewardInapplicableModal } from '../common/modal/FuelRewardInapplicableModal';
import { LoadingModal } from '../common/modal/LoadingModal';
import { LocationConfirmationModal } from '../common/modal/LocationConfirmationModal';
import { MultiSelectOptionalsModal } from '../common/modal/MultiSelectOptionalsModal';
import { OfferDisclaimerModal } from '../common/modal/OfferDisclaimerModal';
import { OrderBagFeeModal } from '../common/modal/OrderBagFeeModal';
import { OrderConfirmationModal } from '../common/modal/OrderConfirmationModal';
import { RenameFavoriteModal } from '../common/modal/RenameFavoriteModal';
import { RewardInapplicableModal } from '../common/modal/RewardInapplicableModal';
import { RewardOfferDetailsInformationModal } from '../common/modal/RewardOfferDetailsInformationModal';
import { RewardsLoadingModal } from '../common/modal/RewardsLoadingModal';
import { RewardsOfflineDisclaimerModal } from '../common/modal/RewardsOfflineDisclaimerModal';
import { SaveWarningModal } from '../common/modal/SaveWarningModal';
import { StoreConfirmationModal } from '../common/modal/StoreConfirmationModal';
import { SuccessModal } from '../common/modal/SuccessModal';
import { VerifyOrderStoreLocationModal } from '../common/modal/VerifyOrderStoreLocationModal';
import { WhatsNewModal } from '../common/modal/WhatsNewModal';
import type { Dialogs, HandedTo } from '../state/actions/modal';

declare module '../state/actions/modal' {
  interface Dialogs {
    ADDED_TO_BAG_MODAL: HandedTo<typeof AddedToBagModal>;
    AGE_VERIFIED_MODAL: HandedTo<typeof AgeVerifiedModal>;
    CHECKOUT_REWARD_REDEMPTION_WARNING_MODAL: HandedTo<typeof CheckoutRewardRedemptionWarningModal>;
    CONFIRMATION_MODAL: HandedTo<typeof ConfirmationModal>;
    CURBSIDE_INSTRUCTIONS_MODAL: HandedTo<typeof CurbsideInstructionsModal>;
    CVV_MODAL: HandedTo<typeof CvvHelpModal>;
    DEFAULT_PAYMENT_MODAL: HandedTo<typeof DefaultPaymentModal>;
    EDIT_NAME_MODAL: HandedTo<typeof EditNameModal>;
    ERROR_MODAL: HandedTo<typeof ErrorModal>;
    EXAMPLE_MODAL: HandedTo<typeof ExampleModal>;
    FAVORITE_MODAL: HandedTo<typeof FavoriteModal>;
    FUEL_REWARD_INAPPLICABLE_MODAL: HandedTo<typeof FuelRewardInapplicableModal>;
    LOADING_MODAL: HandedTo<typeof LoadingModal>;
    LOCATION_CONFIRMATION_MODAL: HandedTo<typeof LocationConfirmationModal>;
    MENU_ITEM_OPTIONALS_MODAL: HandedTo<typeof MultiSelectOptionalsModal>;
    OFFER_DISCLAIMER_MODAL: HandedTo<typeof OfferDisclaimerModal>;
    ORDER_BAG_FEE_MODAL: HandedTo<typeof OrderBagFeeModal>;
    ORDER_CONFIRMATION_MODAL: HandedTo<typeof OrderConfirmationModal>;
    RENAME_FAVORITE_MODAL: HandedTo<typeof RenameFavoriteModal>;
    REWARDS_LOADING_MODAL: HandedTo<typeof RewardsLoadingModal>;
    REWARDS_OFFLINE_DISCLAIMER_MODAL: HandedTo<typeof RewardsOfflineDisclaimerModal>;
    REWARD_INAPPLICABLE_MODAL: HandedTo<typeof RewardInapplicableModal>;
    REWARD_OFFER_DETAILS_INFORMATION_MODAL: HandedTo<typeof RewardOfferDetailsInformationModal>;
    SAVE_WARNING_MODAL: HandedTo<typeof SaveWarningModal>;
    STORE_CONFIRMATION_MODAL: HandedTo<typeof StoreConfirmationModal>;
    SUCCESS_MODAL: HandedTo<typeof SuccessModal>;
    VERIFY_ORDER_STORE_LOCATION_MODAL: HandedTo<typeof VerifyOrderStoreLocationModal>;
    WHATS_NEW_MODAL: HandedTo<typeof WhatsNewModal>;
  }
}

/** Every dialog by the name that opens it. */
export const MODAL_INDEX: Readonly<Record<keyof Dialogs, DialogEntry>> = {
  ADDED_TO_BAG_MODAL: dialog(() => AddedToBagModal),
  AGE_VERIFIED_MODAL: dialog(() => AgeVerifiedModal),
  CHECKOUT_REWARD_REDEMPTION_WARNING_MODAL: dialog(() => CheckoutRewardRedemptionWarningModal),
  CONFIRMATION_MODAL: dialog(() => ConfirmationModal),
  CURBSIDE_INSTRUCTIONS_MODAL: dialog(() => CurbsideInstructionsModal),
  CVV_MODAL: dialog(() => CvvHelpModal),
  DEFAULT_PAYMENT_MODAL: dialog(() => DefaultPaymentModal),
  EDIT_NAME_MODAL: dialog(() => EditNameModal),
  ERROR_MODAL: dialog(() => ErrorModal),
  EXAMPLE_MODAL: dialog(() => ExampleModal),
  FAVORITE_MODAL: dialog(() => FavoriteModal),
  FUEL_REWARD_INAPPLICABLE_MODAL: dialog(() => FuelRewardInapplicableModal),
  LOADING_MODAL: dialog(() => LoadingModal),
  LOCATION_CONFIRMATION_MODAL: dialog(() => LocationConfirmationModal),
  MENU_ITEM_OPTIONALS_MODAL: dialog(() => MultiSelectOptionalsModal),
  OFFER_DISCLAIMER_MODAL: dialog(() => OfferDisclaimerModal),
  ORDER_BAG_FEE_MODAL: dialog(() => OrderBagFeeModal),
  ORDER_CONFIRMATION_MODAL: dialog(() => OrderConfirmationModal),
  RENAME_FAVORITE_MODAL: dialog(() => RenameFavoriteModal),
  REWARDS_LOADING_MODAL: dialog(() => RewardsLoadingModal),
  REWARDS_OFFLINE_DISCLAIMER_MODAL: dialog(() => RewardsOfflineDisclaimerModal),
  REWARD_INAPPLICABLE_MODAL: dialog(() => RewardInapplicableModal),
  REWARD_OFFER_DETAILS_INFORMATION_MODAL: dialog(() => RewardOfferDetailsInformationModal),
  SAVE_WARNING_MODAL: dialog(() => SaveWarningModal),
  STORE_CONFIRMATION_MODAL: dialog(() => StoreConfirmationModal),
  SUCCESS_MODAL: dialog(() => SuccessModal),
  VERIFY_ORDER_STORE_LOCATION_MODAL: dialog(() => VerifyOrderStoreLocationModal),
  WHATS_NEW_MODAL: dialog(() => WhatsNewModal),
};
