export { AddToBagComboItemDetailActionSheetModal } from './AddToBagComboItemDetailActionSheetModal';
export { AddToBagItemDetailActionSheetModal } from './AddToBagItemDetailActionSheetModal';
export { LastMinuteSuggestionsScreen } from './LastMinuteSuggestionsScreen';
export { OrderBagScreen } from './OrderBag';
