export { FuelRewardInapplicableModal } from './dialogs/FuelRewardInapplicableModal';
export { LocationConfirmationModal } from './dialogs/LocationConfirmationModal';
