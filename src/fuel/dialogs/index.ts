/*
 * Registers the two fuel dialogs by name, once as types and once as components that load on
 * demand.
 */
import { dialog } from '#/common/modal/dialog';
import { later } from '#/foundation/later';
import type { HandedTo } from '#/state/actions/app/modal';
import type { FuelRewardInapplicableModal } from './FuelRewardInapplicableModal';
import type { LocationConfirmationModal } from './LocationConfirmationModal';

/**
 * Merges into the shared Dialogs interface, so these keys must match those of fuelDialogs below.
 */
declare module '#/state/actions/app/modal' {
  interface Dialogs {
    FUEL_REWARD_INAPPLICABLE_MODAL: HandedTo<typeof FuelRewardInapplicableModal>;
    LOCATION_CONFIRMATION_MODAL: HandedTo<typeof LocationConfirmationModal>;
  }
}

/**
 * The import sits in a callback, so the screens needn't load along with this list.
 */
const fuelDialog = later(() => import('../screens'));

export const fuelDialogs = {
  FUEL_REWARD_INAPPLICABLE_MODAL: dialog(fuelDialog('FuelRewardInapplicableModal')),
  LOCATION_CONFIRMATION_MODAL: dialog(fuelDialog('LocationConfirmationModal')),
};
