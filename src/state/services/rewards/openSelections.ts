import type { OpenSelection } from '#/state/actions/rewards/redeemedOffer';
import { forgetSent, recallSent, rememberSent } from '#/state/services/unanswered';

const NAME = 'selections';

type Kept = { selections: readonly OpenSelection[] };

/** What tells one offer from another; the rest, such as its codes, has no business in plain storage. */
const strip = ({ offer: { offerId, userOfferId, isFuelOffer }, ...selection }: OpenSelection): OpenSelection => ({
  ...selection,
  offer: { offerId, userOfferId, isFuelOffer },
});

export const keepOpenSelections = (selections: readonly OpenSelection[]): Promise<void> =>
  selections.length > 0 ? rememberSent(NAME, { selections: selections.map(strip) } satisfies Kept) : forgetSent(NAME);

export const recallOpenSelections = async () => (await recallSent<Kept>(NAME))?.selections ?? [];
