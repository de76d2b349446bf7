import type { ApiError } from '../../foundation/errors';
import type { Sent } from '../../foundation/sent';

export const LOAD_CUSTOMER_HOME = 'LOAD_CUSTOMER_HOME';
export const LOAD_CUSTOMER_HOME_SUCCESS = 'LOAD_CUSTOMER_HOME_SUCCESS';
export const LOAD_CUSTOMER_HOME_FAILURE = 'LOAD_CUSTOMER_HOME_FAILURE';
export const LOAD_RECENT_AND_FAVORITE_MENU_ITEMS = 'LOAD_RECENT_AND_FAVORITE_MENU_ITEMS';

export type HomeGiftCard = Sent<{
  alias: string;
  giftCardNumber: string;
  balance: number;
  imageUrl: string;
  isPinned: boolean;
  giftCardID: number;
}>;

type CustomerFacts = {
  altCustomerId: string;
  digitalCustomerId: string;
  firstName: string;
  lastName: string;
  emailAddress: string;
  phoneNumber: string;
  rewardsCardNumber: string;
  rewardCardImageUrl: string;
  customerRewardCardId: string | number;
  itemsInCart: number;
  hasDeliveryAddress: boolean;
  showStoreNumberPreference: boolean;
};

/** The gateway's answer with all that Home shows. */
export type CustomerHomeReply = Sent<CustomerFacts & { giftCards: readonly HomeGiftCard[] }>;
export type CustomerHome = Sent<CustomerFacts> & { readonly giftCards: readonly HomeGiftCard[] };

/** What a reply lacks is absent in the record too, so that nothing of an earlier one lives on. */
export const parseResponse = (reply: CustomerHomeReply): CustomerHome => ({
  altCustomerId: reply.altCustomerId,
  digitalCustomerId: reply.digitalCustomerId,
  firstName: reply.firstName,
  lastName: reply.lastName,
  emailAddress: reply.emailAddress,
  phoneNumber: reply.phoneNumber,
  rewardsCardNumber: reply.rewardsCardNumber,
  rewardCardImageUrl: reply.rewardCardImageUrl,
  customerRewardCardId: reply.customerRewardCardId,
  itemsInCart: reply.itemsInCart,
  hasDeliveryAddress: reply.hasDeliveryAddress,
  showStoreNumberPreference: reply.showStoreNumberPreference,
  giftCards: reply.giftCards ?? [],
});

export const loadCustomerHomeAction = (shouldUpdateRecentFavorites = false) =>
  ({ type: LOAD_CUSTOMER_HOME, shouldUpdateRecentFavorites }) as const;
/** Without a reply nothing of the customer changes: there was no stored one to show. */
export const loadCustomerHomeSuccessAction = (response?: CustomerHomeReply) =>
  ({ type: LOAD_CUSTOMER_HOME_SUCCESS, response }) as const;
export const loadCustomerHomeFailureAction = (error: ApiError) =>
  ({ type: LOAD_CUSTOMER_HOME_FAILURE, error }) as const;
export const loadRecentAndFavoriteMenuItemsAction = () => ({ type: LOAD_RECENT_AND_FAVORITE_MENU_ITEMS }) as const;
