import type { RecommendedMenuItems } from '#/state/actions/bag/orderRecommendations';
import type { MenuItem } from '#/state/actions/menu/menuRecord';
import { trackAddToCart } from '#/state/analytics/item';

/** Something that is sold as it is, recommended where `screenName` says. */
type Offer = {
  item: MenuItem;
  recommendationId?: string;
  storeNumber: string;
  /** What analytics call that way to get it. */
  orderFulfillmentMethod: string;
  screenName: string;
};

/** The id of the recommendation, and what it recommends. */
export const getOffers = (recommended: RecommendedMenuItems): [id?: string, items?: readonly MenuItem[]] =>
  recommended.entries().next().value ?? [];

export function trackOfferAdded({ item, recommendationId, storeNumber, orderFulfillmentMethod, screenName }: Offer) {
  const [badge] = item.badgesList;
  trackAddToCart({
    currency: 'USD',
    app_screen_view: screenName,
    fulfillment_method: orderFulfillmentMethod,
    store_number: Number(storeNumber),
    item_id: item.menuItemId,
    item_name: item.displayName ?? '',
    badge_type: badge?.type ?? '',
    badge_text: badge?.displayName ?? '',
    price: item.price ?? undefined,
    quantity: 1,
    recommendation_uuid: recommendationId,
  });
}
