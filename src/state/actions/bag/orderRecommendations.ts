import { isNullOrUndefinedOrStringNull } from '#/foundation/commonUtils/values';
import { entriesOf } from '#/foundation/sent';
import { type MenuItem, parseMenuItem } from '#/state/actions/menu/menuRecord';
import type { OrderReply } from './orderRecord';

/** The recommended items under the id of the recommendation: one entry, or none. */
export type RecommendedMenuItems = ReadonlyMap<string, readonly MenuItem[]>;

/** An item that goes into the bag under its own recommendation. */
export type LastMinuteSuggestion = MenuItem & { readonly menuItemRecommendationId?: string };

type WithRecommendations = Pick<OrderReply, 'recommendations'>;

const findRecommended = ({ recommendations }: WithRecommendations) =>
  entriesOf(recommendations).filter(({ menuItemUUID }) => !isNullOrUndefinedOrStringNull(menuItemUUID));

export function parseRecommendedMenuItems(reply: WithRecommendations): RecommendedMenuItems {
  const recommended = findRecommended(reply);
  if (recommended.length === 0) return new Map();
  const id = recommended.find(({ recommendationUUID }) => recommendationUUID)?.recommendationUUID ?? '';
  return new Map([[id, recommended.flatMap(sent => parseMenuItem(sent, '') ?? [])]]);
}

/** Nobody chooses ingredients on the way to checkout: only what is sold as it is can be suggested there. */
export const parseRecommendedMenuItemsResponse = (reply: WithRecommendations): LastMinuteSuggestion[] =>
  findRecommended(reply).flatMap(sent => {
    const item = parseMenuItem(sent, '');
    return item?.isPackagedItem ? { ...item, menuItemRecommendationId: sent.recommendationUUID || undefined } : [];
  });
