// The customer's cards at the payment gateway. Card data travels in these bodies alone.

import { defer } from 'rxjs';
import { API_HOST_PG, APP_VERSION } from '#/foundation/config';
import { CONTENT_TYPE } from '#/foundation/constants';
import type {
  AddCreditCardFields,
  AddedInAppCreditCardReply,
  AddInAppCreditCardFields,
  CreditCardsReply,
  EditCreditCardFields,
  InAppCreditCardsReply,
  SupportedCardsReply,
} from '#/state/actions/pay/creditCard';
import {
  addFraudProtectionHeaders,
  getWithAuthorization,
  postWithAuthorization,
  putWithAuthorization,
} from '#/state/services/apiClient';
import { withStoredCredentials } from '#/state/services/session/storedCredentials';
import { getStoreState } from '#/state/storeRef';

const CARD = `${API_HOST_PG}/customer/payment/creditcard`;
/**
 * In-app cards go with a device, so their calls send `deviceId`, where changes to saved cards send
 * the customer's id.
 */
const IN_APP_CARD = `${API_HOST_PG}/customer/payment/provision/creditcard`;
/**
 * Shared between calls, which is why `stepUpHeaders` hands out a copy: what is added for one
 * request must not turn up in another.
 */
const headers = { 'Content-Type': CONTENT_TYPE, 'cache-control': 'no-cache' };

/** Proves that the customer has answered the passcode; the API client turns it into a header of its own. */
const stepUpHeaders = () => {
  // Read from the store at the moment of the call, so call this when a request is about to be
  // made. With no store yet, no token or an empty one, the plain headers go out and the request
  // isn't held back.
  const paymentToken = getStoreState()?.session.paymentToken;
  return paymentToken ? { ...headers, paymentToken } : { ...headers };
};

// Saved cards, which reload gift cards

export const addCreditCard = (fields: AddCreditCardFields) =>
  defer(() => {
    // `defer` runs this for each subscription, so subscribing again takes the token the store
    // holds by then. It is read before the credentials are asked for, so a token that changes in
    // the meantime doesn't alter this request.
    const sentHeaders = stepUpHeaders();
    return withStoredCredentials(({ customerId }) =>
      postWithAuthorization<CreditCardsReply>({
        url: CARD,
        headers: sentHeaders,
        body: {
          oneTimeCard: fields.oneTimeCard,
          customerID: customerId,
          creditCard: {
            billing: {
              address: {
                city: fields.city,
                countryCode: fields.countryCode,
                line1: `${fields.streetAddress} ${fields.address2}`,
                postalCode: fields.zip,
                stateCode: fields.state,
              },
              contact: { phone: fields.phone, email: '' },
              name: fields.customerName,
            },
            description: fields.cardNickName,
            expiration: { month: fields.expiryMonth, year: fields.expiryYear },
            number: fields.cardNumber,
            security: { cvv: fields.cvv },
            status: fields.cardStatus,
            type: fields.cardType,
          },
        },
        needsBody: true,
      }),
    );
  });

/**
 * Names neither customer nor device; the authorization is all that tells whose cards are meant.
 */
export const getCreditCards = () =>
  getWithAuthorization<CreditCardsReply>({ url: `${API_HOST_PG}/customer/payment/creditcards` });

/**
 * The nickname and the expiry are all that can change here, and both are sent together, so a
 * caller who changes one must pass the other as it stands. No passcode token goes along, unlike
 * when a card is added.
 */
export const editCreditCard = ({ creditCardId, cardNickName, expiryMonth, expiryYear }: EditCreditCardFields) =>
  withStoredCredentials(({ customerId }) =>
    putWithAuthorization<CreditCardsReply>({
      url: CARD,
      headers,
      body: {
        id: creditCardId,
        description: cardNickName,
        customerID: customerId,
        expiration: { month: expiryMonth, year: expiryYear },
      },
    }),
  );

/**
 * The body spells its ids `creditCardID` and `customerID`, other than the names used in the app,
 * so the shorthand form won't do here.
 */
export const removeCreditCardById = ({ creditCardId }: { creditCardId: number }) =>
  withStoredCredentials(({ customerId }) =>
    postWithAuthorization({
      url: `${CARD}/remove`,
      headers,
      body: { creditCardID: creditCardId, customerID: customerId },
    }),
  );

// In-app cards, which pay for orders and fuel

export const getSupportedInAppCreditCards = () =>
  withStoredCredentials(({ deviceId }) =>
    getWithAuthorization<SupportedCardsReply>({
      url: `${IN_APP_CARD}/supportedandkey`,
      headers: { 'VRK-deviceID': deviceId },
    }),
  );

/**
 * The place is split off because it belongs in the headers. The body names its fields one by one,
 * so a field added to `AddInAppCreditCardFields` isn't sent until it is listed here too.
 */
export const addInAppCreditCard = ({ lat, lng, ...card }: AddInAppCreditCardFields) =>
  defer(() => {
    // With the token 'passcode' and the place 0, -97.6 the request carries `payment-authorization:
    // Bearer passcode`, `vrk-latitude: 0` and `vrk-longitude: -97.6`; without token and place it
    // has none of the three.
    const sentHeaders = addFraudProtectionHeaders(stepUpHeaders(), lat, lng);
    return withStoredCredentials(({ deviceId }) =>
      postWithAuthorization<AddedInAppCreditCardReply>({
        url: IN_APP_CARD,
        headers: sentHeaders,
        body: {
          userPaymentSourceId: card.userPaymentSourceId,
          firstSixDigits: card.firstSixDigits,
          lastFourDigits: card.lastFourDigits,
          zipCode: card.zipCode,
          expiration: card.expiration,
          cvv: card.cvv,
          ecd: card.ecd,
          termsAccepted: card.termsAccepted,
          deviceId,
        },
      }),
    );
  });

/**
 * The same address as for adding a card, but read with GET, so the device's id goes in a header
 * and not in a body.
 */
export const getInAppCreditCards = () =>
  withStoredCredentials(({ deviceId }) =>
    getWithAuthorization<InAppCreditCardsReply>({ url: IN_APP_CARD, headers: { 'VRK-deviceID': deviceId } }),
  );

/**
 * Takes the `userPaymentSourceId` of an in-app card, not the `creditCardId` that
 * `removeCreditCardById` wants, and pairs it with the device instead of the customer.
 */
export const removeInAppCreditCardById = ({ userPaymentSourceId }: { userPaymentSourceId: number }) =>
  withStoredCredentials(({ deviceId }) =>
    postWithAuthorization({
      url: `${IN_APP_CARD}/remove`,
      headers: { ...headers, 'VRK-ruvoAppVersion': APP_VERSION },
      body: { userPaymentSourceId, deviceId },
    }),
  );
