// The customer's wallet of gift cards. Two spellings of one header are the gateway's own.

import { API_HOST_MG, APP_VERSION } from '#/foundation/config';
import { CONTENT_TYPE } from '#/foundation/constants';
import type { BalanceDetails, SentGiftCard } from '#/state/actions/giftCards/giftCard';
import type { GiftCardsReply } from '#/state/actions/giftCards/giftCardList';
import type { TransactionPageReply } from '#/state/actions/giftCards/giftCardTransaction';
import type { ThresholdsReply } from '#/state/actions/giftCards/reloadAlert';
import { inSequence } from '#/state/services/api/inSequence';
import {
  deleteWithAuthorization,
  getWithAuthorization,
  postWithAuthorization,
  putWithAuthorization,
} from '#/state/services/apiClient';
import { withStoredCredentials } from '#/state/services/session/storedCredentials';

/**
 * The address for work on a single card. The list and the low-balance alert live under the plural
 * giftcards and spell out their own.
 */
const CARD = `${API_HOST_MG}/customer/giftcard`;
/**
 * Shared by several calls. Those that need more headers spread it into a new object, because a
 * change made here in place would reach the later calls too.
 */
const headers = { 'Content-Type': CONTENT_TYPE };

export const getGiftCards = () =>
  getWithAuthorization<GiftCardsReply>({ url: `${API_HOST_MG}/customer/giftcards?giftCardNumber=true` });

/**
 * Sets no timeout, whereas the function of the same name in giftCardBalance.ts does; the import
 * path decides which one a caller gets.
 */
export const getBalanceDetails = (giftCardID: number) =>
  getWithAuthorization<BalanceDetails>({
    url: `${CARD}/balance`,
    headers: { 'VRK-giftCardID': String(giftCardID) },
  });

/**
 * The page goes in the query, the card in a header. HTTP ignores case in header names, so both
 * spellings name the same header.
 */
export const getGiftCardTransactions = (pageNumber: number, giftCardID: number) =>
  getWithAuthorization<TransactionPageReply>({
    url: `${CARD}/transactions?pageNumber=${pageNumber}`,
    headers: { 'VRK-giftCardId': String(giftCardID) },
  });

/**
 * Has no body: the header alone says which card becomes the primary one.
 */
export const setAsPrimaryCard = ({ giftCardId }: { giftCardId: number }) =>
  putWithAuthorization({ url: `${CARD}/setasprimary`, headers: { 'VRK-giftCardID': String(giftCardId) } }).pipe(
    inSequence('primary card'),
  );

/**
 * Shares its address with removeGiftCard, so the HTTP method alone tells renaming from removing.
 * The card is named in the body here, and the customer's id is added from the stored credentials.
 */
export const setCardName = ({ giftCardID, alias }: { giftCardID: number; alias: string }) =>
  withStoredCredentials(({ customerId }) =>
    putWithAuthorization<BalanceDetails>({
      url: CARD,
      headers,
      body: { alias, giftCardID, customerID: customerId },
    }),
  );

/**
 * The card is named only in the header; the address is the same for any card, so a wrong id here
 * means that another card is asked to be removed.
 */
export const removeGiftCard = ({ giftCardId }: { giftCardId: number }) =>
  deleteWithAuthorization({ url: CARD, headers: { 'VRK-giftCardId': String(giftCardId) } });

// A card from a drawer: its number and PIN travel in this body alone

export const addGiftCard = ({ giftCardNumber, pin }: { giftCardNumber: string; pin: string }) =>
  withStoredCredentials(({ customerId }) =>
    postWithAuthorization<SentGiftCard>({
      url: `${CARD}/balance/pin`,
      headers: { ...headers, 'VRK-ruvoAppVersion': APP_VERSION },
      body: { giftCardNumber, pin, customerID: customerId },
    }),
  );

/**
 * Takes a card by its numeric id, where addGiftCard takes the number and PIN.
 */
export const linkGiftCard = ({
  alias,
  giftCardID,
  sortOrder,
}: {
  alias: string;
  giftCardID: number;
  /**
   * Sent as given: nothing here checks it for gaps, duplicates or a range.
   */
  sortOrder: number;
}) =>
  withStoredCredentials(({ customerId }) =>
    postWithAuthorization<{ status?: string | null }>({
      url: `${CARD}/link`,
      headers: { ...headers, 'VRK-ruvoAppVersion': APP_VERSION },
      body: { alias, giftCardID, sortOrder, customerID: customerId },
    }),
  );

// What the customer calls a low balance

export const getReloadAlertValues = (giftCardID: number) =>
  getWithAuthorization<ThresholdsReply>({
    url: `${API_HOST_MG}/common/giftcards/customizedthresholds`,
    headers: { ...headers, 'VRK-giftCardId': String(giftCardID) },
  });

/**
 * Writes to the customer's own alert address, while getReloadAlertValues reads from a common one,
 * and names the card in the body instead of a header. The threshold goes out as given, with no
 * rounding or change of unit, so the caller must already have it in the form that the gateway
 * takes.
 */
export const setReloadAlertValue = ({ giftCardID, customThreshold }: { giftCardID: number; customThreshold: number }) =>
  withStoredCredentials(({ customerId }) =>
    postWithAuthorization({
      url: `${API_HOST_MG}/customer/giftcards/alert`,
      headers,
      body: { customThreshold, giftCardID, customerID: customerId },
    }),
  );
