// What no start needs. Whatever has to be said without a connection stays with the first script.

export { AddedToBagModal } from './AddedToBagModal';
export { CurbsideInstructionsModal } from './CurbsideInstructionsModal';
export { CvvHelpModal } from './CvvHelpModal';
export { DefaultPaymentModal } from './DefaultPaymentModal';
export { EditNameModal } from './EditNameModal';
export { ExampleModal } from './ExampleModal';
export { FavoriteModal } from './FavoriteModal';
export { MultiSelectOptionalsModal } from './MultiSelectOptionalsModal';
export { OrderBagFeeModal } from './OrderBagFeeModal';
export { OrderConfirmationModal } from './OrderConfirmationModal';
export { RenameFavoriteModal } from './RenameFavoriteModal';
export { SaveWarningModal } from './SaveWarningModal';
export { StoreConfirmationModal } from './StoreConfirmationModal';
export { SuccessModal } from './SuccessModal';
export { VerifyOrderStoreLocationModal } from './VerifyOrderStoreLocationModal';
export { WhatsNewModal } from './WhatsNewModal';
