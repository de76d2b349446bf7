export { TransactionHistoryLandingScreen } from './TransactionHistoryLandingScreen';
