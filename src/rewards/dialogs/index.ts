/*
 * Registers the rewards dialogs under the names by which the app's modal actions know them. The
 * type half extends the shared Dialogs interface with what each dialog is handed, and the value
 * half maps the same names to components that are imported on demand.
 */
import { dialog } from '#/common/modal/dialog';
import { later } from '#/foundation/later';
import type { HandedTo } from '#/state/actions/app/modal';
import type { CheckoutRewardRedemptionWarningModal } from './CheckoutRewardRedemptionWarningModal';
import type { OfferDisclaimerModal } from './OfferDisclaimerModal';
import type { RewardInapplicableModal } from './RewardInapplicableModal';
import type { RewardOfferDetailsInformationModal } from './RewardOfferDetailsInformationModal';
import type { RewardsLoadingModal } from './RewardsLoadingModal';
import type { RewardsOfflineDisclaimerModal } from './RewardsOfflineDisclaimerModal';

/**
 * Merges into the interface of that module, so the entries are checked against the components' own
 * props.
 */
declare module '#/state/actions/app/modal' {
  interface Dialogs {
    CHECKOUT_REWARD_REDEMPTION_WARNING_MODAL: HandedTo<typeof CheckoutRewardRedemptionWarningModal>;
    OFFER_DISCLAIMER_MODAL: HandedTo<typeof OfferDisclaimerModal>;
    REWARD_INAPPLICABLE_MODAL: HandedTo<typeof RewardInapplicableModal>;
    REWARD_OFFER_DETAILS_INFORMATION_MODAL: HandedTo<typeof RewardOfferDetailsInformationModal>;
    REWARDS_LOADING_MODAL: HandedTo<typeof RewardsLoadingModal>;
    REWARDS_OFFLINE_DISCLAIMER_MODAL: HandedTo<typeof RewardsOfflineDisclaimerModal>;
  }
}

/**
 * The components above are imported as types only. A plain import would pull the screens in as
 * soon as this module is evaluated, whereas this one waits until the function is called.
 */
const rewardsDialog = later(() => import('../screens'));

/**
 * The keys must match those in Dialogs, and each string must name a component that the screens
 * module exports.
 */
export const rewardsDialogs = {
  CHECKOUT_REWARD_REDEMPTION_WARNING_MODAL: dialog(rewardsDialog('CheckoutRewardRedemptionWarningModal')),
  OFFER_DISCLAIMER_MODAL: dialog(rewardsDialog('OfferDisclaimerModal')),
  REWARD_INAPPLICABLE_MODAL: dialog(rewardsDialog('RewardInapplicableModal')),
  REWARD_OFFER_DETAILS_INFORMATION_MODAL: dialog(rewardsDialog('RewardOfferDetailsInformationModal')),
  REWARDS_LOADING_MODAL: dialog(rewardsDialog('RewardsLoadingModal')),
  REWARDS_OFFLINE_DISCLAIMER_MODAL: dialog(rewardsDialog('RewardsOfflineDisclaimerModal')),
};
