/*
 * Lists a customer's finished fill-ups and shows one of them as a full receipt. Both routes start
 * from findPaid, which requires a customer and keeps only that customer's fuelings that are paid.
 * Amounts are worked out from the stored fueling, and the means of payment is read from the charge
 * in the customer's purse.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify';
import type { FuelTransactionsResponse } from '../../../src/state/actions/fuel/fuelTransaction';
import type { FuelTransactionDetailResponse } from '../../../src/state/actions/fuel/fuelTransactionDetail';
import { roundToCents } from '../../money';
import { ServiceError } from '../../serviceError';
import type { World } from '../../world';
import { houseLine } from '../../world/addresses';
import { type Fueling, priceOf, stateOf } from '../../world/forecourts';
import { findPurse } from '../../world/purses';
import { nameOf } from '../../world/stores';
import { findGiftCard } from '../giftCards/accounts';
import { requireCustomer } from '../guards';
import { findStore } from '../stores';

/** As it stands at the store. */
const shortNumber = ({ storeNumber }: Fueling) => String(Number(storeNumber));

/**
 * A pump that is still on has no receipt yet, and one that expired never gets any.
 */
async function findPaid(request: FastifyRequest) {
  const { customer } = await requireCustomer(request);
  return request.world.forecourts.fuelings.filter(
    ({ customerId, state }) => customerId === customer.customerId && state === 'paid',
  );
}

/**
 * Keyed by the kind of a charge; a new kind needs its name here.
 */
const PAYMENTS = { giftCard: 'Gift Card', applePay: 'Apple Pay', googlePay: 'Google Pay', creditCard: 'Credit Card' };

/** What was paid before this world began was paid by card. */
function describePayment(world: World, { customerId, transactionId }: Fueling) {
  const { charges, inAppCards } = findPurse(world, customerId);
  // The same text under which the pump routes made the charge; if the two differ, the receipt
  // falls back on the fixed card below.
  const charge = charges.find(({ reference }) => reference === `fuel-${transactionId}`);
  if (!charge) return { paymentMethod: PAYMENTS.creditCard, cardType: 'Visa', lastFour: '4242' };
  // The card id is looked up among both sorts of cards, and the kind of the charge decides which
  // result is shown. If no card matches, brand and last digits stay undefined and are left out of
  // the JSON.
  const card = inAppCards.find(({ id }) => id === charge.cardId);
  const giftCard = findGiftCard(world, customerId, charge.cardId);
  const isGiftCard = charge.kind === 'giftCard';
  return {
    paymentMethod: PAYMENTS[charge.kind],
    cardType: isGiftCard ? undefined : card?.brand,
    lastFour: isGiftCard ? giftCard?.giftCardNumber.slice(-4) : card?.lastFour,
  };
}

function describeReceipt(world: World, fueling: Fueling): FuelTransactionDetailResponse {
  const store = findStore(fueling.storeNumber);
  const { town } = store.address.street;
  const { gallons = 0, price = 0, discount = 0, points } = fueling;
  // The unit price already has the discount taken off. At 3.50 with 0.15 off and 5.97 gallons, it
  // is 3.35, and the total discount is 0.8955, rounded to 0.90.
  return {
    transactionId: fueling.transactionId,
    orderId: `F${fueling.transactionId}`,
    transactionDate: fueling.paidAt,
    store: {
      storeName: nameOf(store),
      storeNumber: shortNumber(fueling),
      storeAddress: {
        streetAddress: houseLine(store.address),
        city: town.name,
        stateCode: stateOf(store),
        postalCode: town.zipCode,
        countryIsoCode: 'US',
      },
    },
    payment: describePayment(world, fueling),
    itemDetail: {
      itemDescription: fueling.grade,
      fuelQuantityTitle: 'Fuel',
      unitPrice: price - discount,
      quantity: gallons,
      totalAmount: priceOf(fueling),
      totalDiscount: roundToCents(gallons * discount),
    },
    loyaltyInfo: {
      pointsEarned: points,
      status: 'AVAILABLE',
      pointsBreakdownInfo: [{ pointSourceName: 'Fuel', pointsEarned: points }],
    },
  };
}

export function receiptRoutes(app: FastifyInstance) {
  app.get('/v6/fuel/transactions/recent', async request => {
    const paid = await findPaid(request);
    // Fuelings are stored in the order in which pumps were switched on, so reversing puts the
    // latest first.
    return {
      transactions: paid.toReversed().map(fueling => ({
        transactionId: fueling.transactionId,
        transactionDate: fueling.paidAt,
        store: { storeNumber: shortNumber(fueling) },
        itemDetail: { totalAmount: priceOf(fueling) },
      })),
    } satisfies FuelTransactionsResponse;
  });

  app.get<{ Params: { id: string } }>('/v6/fuel/transactions/:id/detail', async request => {
    const fueling = (await findPaid(request)).find(({ transactionId }) => transactionId === request.params.id);
    // The answer is the same whether the id is unknown, belongs to another customer or isn't paid
    // yet, so it doesn't reveal which.
    if (!fueling) throw new ServiceError(400, 'VE400', { description: 'We can’t find this receipt.' });
    return describeReceipt(request.world, fueling);
  });
}
