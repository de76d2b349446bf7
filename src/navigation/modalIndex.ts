import { ConfirmationModal } from '../common/modal/ConfirmationModal';
import { CurbsideInstructionsModal } from '../common/modal/CurbsideInstructionsModal';
import { CvvHelpModal } from '../common/modal/CvvHelpModal';
import { DefaultPaymentModal } from '../common/modal/DefaultPaymentModal';
import type { DialogTable } from '../common/modal/dialogLayer';
import { ErrorModal } from '../common/modal/ErrorModal';
import { ExampleModal } from '../common/modal/ExampleModal';
import { FavoriteModal } from '../common/modal/FavoriteModal';
import { FuelRewardInapplicableModal } from '../common/modal/FuelRewardInapplicableModal';
import { LoadingModal } from '../common/modal/LoadingModal';
import { OrderBagFeeModal } from '../common/modal/OrderBagFeeModal';
import { RewardOfferDetailsInformationModal } from '../common/modal/RewardOfferDetailsInformationModal';
import {
  AgeVerifiedModal,
  CheckoutRewardRedemptionWarningModal,
  OfferDisclaimerModal,
  RewardInapplicableModal,
  RewardsLoadingModal,
  RewardsOfflineDisclaimerModal,
} from '../common/modal/rewardNotices';
import { SaveWarningModal } from '../common/modal/SaveWarningModal';
import { SuccessModal } from '../common/modal/SuccessModal';
import { WhatsNewModal } from '../common/modal/WhatsNewModal';

/** Every dialog by the name that opens it. Named by getters, so that a dialog's module runs when it is first shown. */
export const MODAL_INDEX: DialogTable = {
  AGE_VERIFIED_MODAL: {
    get dialog() {
      return AgeVerifiedModal;
    },
  },
  CHECKOUT_REWARD_REDEMPTION_WARNING_MODAL: {
    get dialog() {
      return CheckoutRewardRedemptionWarningModal;
    },
  },
  CONFIRMATION_MODAL: {
    get dialog() {
      return ConfirmationModal;
    },
  },
  CURBSIDE_INSTRUCTIONS_MODAL: {
    get dialog() {
      return CurbsideInstructionsModal;
    },
  },
  CVV_MODAL: {
    get dialog() {
      return CvvHelpModal;
    },
  },
  DEFAULT_PAYMENT_MODAL: {
    get dialog() {
      return DefaultPaymentModal;
    },
  },
  ERROR_MODAL: {
    get dialog() {
      return ErrorModal;
    },
  },
  EXAMPLE_MODAL: {
    get dialog() {
      return ExampleModal;
    },
  },
  FAVORITE_MODAL: {
    get dialog() {
      return FavoriteModal;
    },
  },
  FUEL_REWARD_INAPPLICABLE_MODAL: {
    get dialog() {
      return FuelRewardInapplicableModal;
    },
  },
  LOADING_MODAL: {
    get dialog() {
      return LoadingModal;
    },
  },
  OFFER_DISCLAIMER_MODAL: {
    get dialog() {
      return OfferDisclaimerModal;
    },
  },
  ORDER_BAG_FEE_MODAL: {
    get dialog() {
      return OrderBagFeeModal;
    },
  },
  REWARDS_LOADING_MODAL: {
    get dialog() {
      return RewardsLoadingModal;
    },
  },
  REWARDS_OFFLINE_DISCLAIMER_MODAL: {
    get dialog() {
      return RewardsOfflineDisclaimerModal;
    },
  },
  REWARD_INAPPLICABLE_MODAL: {
    get dialog() {
      return RewardInapplicableModal;
    },
  },
  REWARD_OFFER_DETAILS_INFORMATION_MODAL: {
    get dialog() {
      return RewardOfferDetailsInformationModal;
    },
  },
  SAVE_WARNING_MODAL: {
    get dialog() {
      return SaveWarningModal;
    },
  },
  SUCCESS_MODAL: {
    get dialog() {
      return SuccessModal;
    },
  },
  WHATS_NEW_MODAL: {
    get dialog() {
      return WhatsNewModal;
    },
  },
};
