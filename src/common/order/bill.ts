import { INVALID_TIP, PaymentType } from '#/foundation/constants';
import { toCents } from '#/foundation/formatters';
import { isDelivery } from '#/foundation/isDelivery';
import { tipPercentageValidation } from '#/foundation/orderingHelpers';
import type { OrderRecord } from '#/state/actions/bag/orderRecord';
import type { ReviewChoices, TipChoice } from '#/state/actions/checkout/checkoutChoice';

/** To the cent, as the button that offers it says. */
export const tipOf = (base: number | null | undefined, percentage: number) =>
  Number((((base ?? 0) * percentage) / 100).toFixed(2));

const TIP_LIMIT_MAX = 120;
const TIP_LIMIT_DEFAULT = 100;
const TIP_AMOUNT_LIMIT = 'Tip amount cannot exceed $120.00';

/** Why nobody may tip that much; nothing as long as they may. */
export function getTipLimit(subTotal: number, tip: number): string | undefined {
  if (tip > TIP_LIMIT_MAX) return TIP_AMOUNT_LIMIT;
  return tip > 0 && tipPercentageValidation(subTotal, tip) > TIP_LIMIT_DEFAULT
    ? `Tip cannot exceed 100% of subtotal ($${subTotal})\nprior to any discounts.`
    : undefined;
}

type TippedOrder = Pick<OrderRecord, 'deliveryMethod' | 'subTotalForTips' | 'suggestedTipsPercentage'>;

/** The bag may have changed since the choice. */
const isPossible = ({ subTotalForTips, suggestedTipsPercentage }: TippedOrder, tip: TipChoice) =>
  'amount' in tip
    ? getTipLimit(subTotalForTips ?? 0, tip.amount) === undefined
    : suggestedTipsPercentage.includes(tip.percentage);

/** With two suggestions or more the second one is chosen until the customer says otherwise. */
export function getTipChoice(order: TippedOrder, chosen?: TipChoice): TipChoice | undefined {
  if (chosen && isPossible(order, chosen)) return chosen;
  const [, second] = order.suggestedTipsPercentage.filter(percentage => percentage !== INVALID_TIP);
  return second === undefined ? undefined : { percentage: second };
}

function getTip(order: TippedOrder, chosen?: TipChoice) {
  const choice = isDelivery(order) ? getTipChoice(order, chosen) : undefined;
  if (!choice) return 0;
  return 'amount' in choice ? choice.amount : tipOf(order.subTotalForTips, choice.percentage);
}

const toNextDollar = (cents: number) => (100 - (cents % 100)) % 100;

type BilledOrder = TippedOrder & Pick<OrderRecord, 'totalPrice' | 'donationRoundup'>;

type BillChoices = Pick<ReviewChoices, 'tip' | 'isDonating'> & { readonly paymentType: PaymentType };

/**
 * What the customer pays, in dollars. The page shows it, the wallet asks for it and the order carries it: all from here, so that
 * nobody pays another sum than the one on the screen.
 */
export function makeBill(order: BilledOrder, { paymentType, tip: chosenTip, isDonating }: BillChoices) {
  const { donationRoundup } = order;
  const tip = getTip(order, chosenTip);
  const due = toCents(order.totalPrice) + toCents(tip);
  const roundUp = isDelivery(order) ? toNextDollar(due) : toCents(donationRoundup?.orderChargeValue);
  // The register knows nothing of donations.
  const isDonationOffered = Boolean(donationRoundup) && roundUp > 0 && paymentType !== PaymentType.IN_STORE;
  // As long as the customer says nothing, the order does.
  const isGiven = isDonationOffered && (isDonating ?? donationRoundup?.roundupAutoSelected ?? false);
  return {
    tip,
    isDonationOffered,
    offeredDonation: roundUp / 100,
    donation: isGiven ? roundUp / 100 : 0,
    total: (due + (isGiven ? roundUp : 0)) / 100,
  };
}

export type Bill = ReturnType<typeof makeBill>;

/** A placed order costs what the server says; tip and donation are in it. */
export const readBill = ({ totalPrice, tip, donationRoundup }: OrderRecord): Bill => ({
  tip: tip ?? 0,
  isDonationOffered: false,
  offeredDonation: 0,
  donation: donationRoundup?.orderChargeValue ?? 0,
  total: totalPrice ?? 0,
});
