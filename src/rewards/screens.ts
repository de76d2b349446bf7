export { CheckoutRewardRedemptionWarningModal } from './dialogs/CheckoutRewardRedemptionWarningModal';
export { OfferDisclaimerModal } from './dialogs/OfferDisclaimerModal';
export { RewardInapplicableModal } from './dialogs/RewardInapplicableModal';
export { RewardOfferDetailsInformationModal } from './dialogs/RewardOfferDetailsInformationModal';
export { RewardsLoadingModal } from './dialogs/RewardsLoadingModal';
export { RewardsOfflineDisclaimerModal } from './dialogs/RewardsOfflineDisclaimerModal';
