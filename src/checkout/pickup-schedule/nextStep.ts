import { PaymentType } from '#/foundation/constants';
import type { Payment } from './payments';
import type { Pickup } from './pickupTimes';

/** The chosen time has passed, or something in the bag isn't made then. */
export type TimeError = 'past' | 'daypart';

/** All that decides whether a customer can go on from the choice of time and payment. */
export type NextFacts = {
  isDelivery: boolean;
  isPaidInStore: boolean;
  payment?: Payment;
  pickup?: Pickup;
  timeError?: TimeError;
  /** The customer has to say when. Some stores make an order when they come to it. */
  isTimeAsked: boolean;
  /** The store has sent times. */
  hasTimes: boolean;
  /** The store prepares orders for a certain time. */
  isTimeOrderingAvailable: boolean;
  /** The store prepares orders for a certain time, also if they are paid at the register. */
  isInStoreTimeOrderingAvailable: boolean;
  allowedToPayInApp: boolean;
  /** This store takes the wallet of this phone. */
  isWalletAccepted: boolean;
  /** The wallet was set up on this page, or only plays at paying. */
  isWalletReleased: boolean;
};

export type Block = 'noTimes' | 'noTime' | 'noPayment' | 'walletRefused' | 'cardNeeded';

const isCard = (payment?: Payment) =>
  payment?.paymentType === PaymentType.GIFT_CARD || payment?.paymentType === PaymentType.INAPP_CREDIT_CARD;

/** Whatever else is open, the first that applies is what the customer reads. */
const RULES: readonly (readonly [Block, (facts: NextFacts) => boolean])[] = [
  ['noTimes', facts => facts.isTimeAsked && !facts.hasTimes],
  [
    'noTime',
    ({ isDelivery, isTimeAsked, pickup, timeError }) =>
      timeError === 'daypart' || (isTimeAsked && !isDelivery && !pickup),
  ],
  ['noTime', ({ isTimeOrderingAvailable, timeError }) => isTimeOrderingAvailable && timeError !== undefined],
  ['noTime', facts => facts.isPaidInStore && facts.isInStoreTimeOrderingAvailable && facts.timeError !== undefined],
  ['noPayment', ({ isPaidInStore, payment }) => !isPaidInStore && !payment],
  ['walletRefused', facts => !facts.isPaidInStore && !isCard(facts.payment) && !facts.isWalletAccepted],
  [
    'cardNeeded',
    ({ isPaidInStore, isTimeOrderingAvailable, allowedToPayInApp, payment }) =>
      !isPaidInStore && !isTimeOrderingAvailable && allowedToPayInApp && !isCard(payment),
  ],
];

/** A wallet that was set up on this page pays at once, as long as the customer still pays with it. */
const isReleased = ({ isWalletReleased, isWalletAccepted, payment, pickup }: NextFacts) =>
  isWalletReleased && isWalletAccepted && payment !== undefined && !isCard(payment) && pickup !== undefined;

/** Why the customer can't go on; nothing when the way is free. */
export const findNextBlock = (facts: NextFacts): Block | undefined =>
  isReleased(facts) ? undefined : RULES.find(([, applies]) => applies(facts))?.[0];
