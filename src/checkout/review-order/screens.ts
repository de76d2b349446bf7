export { CustomTipActionSheetModal } from './CustomTipActionSheetModal';
export { PromoCode } from './PromoCode';
export { ReviewOrderScreen } from './ReviewOrderScreen';
