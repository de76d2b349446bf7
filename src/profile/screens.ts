export { AgeVerifiedModal } from './dialogs/AgeVerifiedModal';
export { TransactionHistoryLandingScreen } from './TransactionHistoryLandingScreen';
