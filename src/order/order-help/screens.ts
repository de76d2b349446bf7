export { DoorDashSupportScreen } from './DoorDashSupport';
export { OrderHelpScreen } from './OrderHelp';
export { OrderHelpConfirmationScreen } from './OrderHelpConfirmation';
export { OrderHelpProductListScreen } from './OrderHelpProductList';
export { OrderHelpStep2Screen } from './OrderHelpStep2';
export { OrderSupportScreen } from './OrderSupport';
