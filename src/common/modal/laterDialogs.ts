// What no start needs. Whatever has to be said without a connection stays with the first script.

export { AddedToBagModal } from './AddedToBagModal';
export { AgeVerifiedModal } from './AgeVerifiedModal';
export { CheckoutRewardRedemptionWarningModal } from './CheckoutRewardRedemptionWarningModal';
export { CurbsideInstructionsModal } from './CurbsideInstructionsModal';
export { CvvHelpModal } from './CvvHelpModal';
export { DefaultPaymentModal } from './DefaultPaymentModal';
export { EditNameModal } from './EditNameModal';
export { ExampleModal } from './ExampleModal';
export { FavoriteModal } from './FavoriteModal';
export { FuelRewardInapplicableModal } from './FuelRewardInapplicableModal';
export { LocationConfirmationModal } from './LocationConfirmationModal';
export { MultiSelectOptionalsModal } from './MultiSelectOptionalsModal';
export { OfferDisclaimerModal } from './OfferDisclaimerModal';
export { OrderBagFeeModal } from './OrderBagFeeModal';
export { OrderConfirmationModal } from './OrderConfirmationModal';
export { RenameFavoriteModal } from './RenameFavoriteModal';
export { RewardInapplicableModal } from './RewardInapplicableModal';
export { RewardOfferDetailsInformationModal } from './RewardOfferDetailsInformationModal';
export { RewardsLoadingModal } from './RewardsLoadingModal';
export { RewardsOfflineDisclaimerModal } from './RewardsOfflineDisclaimerModal';
export { SaveWarningModal } from './SaveWarningModal';
export { StoreConfirmationModal } from './StoreConfirmationModal';
export { SuccessModal } from './SuccessModal';
export { VerifyOrderStoreLocationModal } from './VerifyOrderStoreLocationModal';
export { WhatsNewModal } from './WhatsNewModal';
