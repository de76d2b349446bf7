export { AuthorizedAgeVerificationScreen } from './AuthorizedAgeVerification';
export { TobaccoOfferDetailsActionSheet } from './TobaccoOfferDetailsActionSheet';
export { TobaccoRewardStoresListScreen } from './TobaccoRewardStoresList';
export { TobaccoRewardsStoreScreen } from './TobaccoRewardsStore';
