/*
 * Registers the bottom sheets of the rewards twice under the same names: as types, for whoever
 * opens one, and as components, for whoever draws it. The component imports are types alone and
 * vanish when compiled, so the code of the sheets comes in through the deferred import.
 */
import { dialog } from '#/common/modal/dialog';
import { later } from '#/foundation/later';
import type { HandedTo } from '#/state/actions/app/modal';
import type { BagOfferDetailsActionSheet } from './offer/BagOfferDetailsActionSheet';
import type { ExtrasOffersActionSheet } from './offer/ExtrasOffersActionSheet';
import type { OfferDetailsActionSheet } from './offer/OfferDetailsActionSheet';
import type { PunchCardActionSheet } from './offer/PunchCardActionSheet';

/**
 * Merges these names into the Sheets interface of the modal actions. Each entry is derived from
 * its component's type, so the props aren't written out a second time. A new sheet needs an entry
 * here and in rewardsSheets.
 */
declare module '#/state/actions/app/modal' {
  interface Sheets {
    OFFER_DETAILS_ACTION_SHEET_MODAL: HandedTo<typeof OfferDetailsActionSheet>;
    EXTRAS_OFFERS_DETAILS_ACTION_SHEET_MODAL: HandedTo<typeof ExtrasOffersActionSheet>;
    PUNCH_CARD_ACTION_SHEET_MODAL: HandedTo<typeof PunchCardActionSheet>;
    OFFER_BAG_DETAILS_ACTION_SHEET_MODAL: HandedTo<typeof BagOfferDetailsActionSheet>;
  }
}

const rewardsSheet = later(() => import('./screens'));

/** The bottom sheets of this feature, by the names that open them. */
export const rewardsSheets = {
  OFFER_DETAILS_ACTION_SHEET_MODAL: dialog(rewardsSheet('OfferDetailsActionSheet')),
  EXTRAS_OFFERS_DETAILS_ACTION_SHEET_MODAL: dialog(rewardsSheet('ExtrasOffersActionSheet')),
  PUNCH_CARD_ACTION_SHEET_MODAL: dialog(rewardsSheet('PunchCardActionSheet')),
  OFFER_BAG_DETAILS_ACTION_SHEET_MODAL: dialog(rewardsSheet('BagOfferDetailsActionSheet')),
};
