import type { OpenSelection } from '#/state/actions/rewards/redeemedOffer';
import { forgetSent, recallSent, rememberSent } from '#/state/services/unanswered';

const NAME = 'selections';

type Kept = { selections: readonly OpenSelection[] };

/** What tells one offer from another, and its price; the rest, such as its codes, has no business in plain storage. */
const strip = ({ offer, ...selection }: OpenSelection): OpenSelection => {
  const { offerId, userOfferId, isFuelOffer, isBonusOffer, points } = offer;
  return { ...selection, offer: { offerId, userOfferId, isFuelOffer, isBonusOffer, points } };
};

export const keepOpenSelections = (selections: readonly OpenSelection[]): Promise<void> =>
  selections.length > 0 ? rememberSent(NAME, { selections: selections.map(strip) } satisfies Kept) : forgetSent(NAME);

export const recallOpenSelections = async () => (await recallSent<Kept>(NAME))?.selections ?? [];
