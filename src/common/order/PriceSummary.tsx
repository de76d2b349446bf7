/*
 * Draws what an order costs as a column of rows, from the subtotal down to the total. Discounts,
 * tax and delivery come from the order record, while tip, donation and total come from the bill
 * and are shown as given, so the rows are not added up here. A bill without a tip marks the bag,
 * which changes the threshold note and the delivery row. The fees row is the one that can be
 * pressed: it opens a modal through the store and reports that to analytics.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { colors } from '#/foundation/colors';
import { RUVO_DELIVERY } from '#/foundation/constants';
import { font, Weights } from '#/foundation/fonts';
import { formatCurrency } from '#/foundation/formatters';
import { isDelivery } from '#/foundation/isDelivery';
import { calculateTotalTax, shouldRenderChargeList, shouldRenderTax } from '#/foundation/orderItemHelpers';
import { innerRadius, textStyles, touchSize } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { openOrderBagFeeModalAction } from '#/state/actions/bag/orderDialogs';
import type { OrderRecord } from '#/state/actions/bag/orderRecord';
import { trackBagFeeModal } from '#/state/analytics/bag';
import { useAppDispatch } from '#/state/hooks';
import { Icon } from '../pictures/Icon';
import type { Bill } from './bill';
import { DiscountBanner, DiscountSavingTile } from './DiscountTiles';

/**
 * Amounts arrive as finished text, so currency and sign are the caller's business: the discount
 * row puts its own minus in front. `before` is an older price, struck through beside the amount.
 */
type RowProps = { label: string; amount: string; before?: string; isTotal?: boolean };

const Row = ({ label, amount, before, isTotal = false }: RowProps) => {
  const style = isTotal ? styles.total : textStyles.body;
  // `accessible` makes the row one element for a screen reader, which then reads label and amount
  // together instead of stopping at each text.
  return (
    <View style={styles.row} accessible accessibilityLabel={`${label} ${amount}`}>
      <Text style={[style, styles.label]}>{label}</Text>
      {before && <Text style={styles.before}>{before}</Text>}
      <Text style={style}>{amount}</Text>
    </View>
  );
};

function FeesLink({ order }: { order: OrderRecord }) {
  const dispatch = useAppDispatch();
  const open = () => {
    dispatch(openOrderBagFeeModalAction(order));
    trackBagFeeModal();
  };
  // Worked out once, so that the spoken label and the visible text carry the same sum.
  const fees = formatCurrency(calculateTotalTax(order));
  return (
    <Pressable
      style={[styles.row, styles.link]}
      accessibilityRole="button"
      accessibilityLabel={`Estimated Fees and Taxes: ${fees}`}
      onPress={open}
      testID="estimated_fees_link"
    >
      <Text style={[styles.linkText, styles.label]}>Estimated Fees and Taxes:</Text>
      <Text style={styles.linkText}>{fees}</Text>
    </Pressable>
  );
}

/** Stands for a tax that only the store knows. */
const UnknownTax = () => (
  <View style={[styles.row, styles.unknown]}>
    <Icon name="alert" size={18} color={colors.red} />
    <Text style={textStyles.body}> + Tax</Text>
  </View>
);

/** What the chain takes for bringing it, on top of what its partner takes. */
function DeliveryRow({ order, isBag }: { order: OrderRecord; isBag: boolean }) {
  const { ruvoDeliveryFee: fee, ruvoDeliveryFeeTitle: title, ruvoDeliveryFeeWaived: isWaived } = order;
  // An empty title falls back like a missing one. The colon is added here, so the title has to
  // come without it.
  const label = `${title || RUVO_DELIVERY}:`;
  // The test is for a number, not for truth, so a fee of 0 still gets a priced row. Without a fee
  // the row says "FREE!", except outside the bag when the order has a title: then there is no row.
  if (typeof fee !== 'number') return title && !isBag ? null : <Row label={label} amount="FREE!" />;
  // A waived fee of 3.99 stands struck through beside a formatted zero.
  return isWaived ? (
    <Row label={label} before={formatCurrency(fee)} amount={formatCurrency(0)} />
  ) : (
    <Row label={label} amount={formatCurrency(fee)} />
  );
}

/**
 * 1 gives "1 Item"; 0 and 2 give "0 Items" and "2 Items".
 */
const countText = (count: number) => `${count} Item${count === 1 ? '' : 's'}`;

/** The bag's have no tip: nobody tips before the checkout. */
type Sums = Pick<Bill, 'total'> & Partial<Pick<Bill, 'tip' | 'donation'>>;

type Props = {
  order: OrderRecord;
  bill: Sums;
  /** The sum is final. At a register the tax is added, so a tax that isn't known yet is mentioned. */
  isPaidInApp?: boolean;
};

/** What the order costs, line by line, down to the sum that is paid. */
export function PriceSummary({ order, bill, isPaidInApp = false }: Props) {
  const { subTotal, tax, totalOrderLevelDiscount, totalDiscount, ruvoDeliveryFeeThresholdMessage: threshold } = order;
  const isBrought = isDelivery(order);
  // Only a missing tip means the bag. A tip of 0 is a checkout or a placed order, and a delivery
  // then still shows its tip row.
  const isBag = bill.tip === undefined;
  // Values that can be 0 or empty text are tested with `? : null`, because `&&` would hand the 0
  // or the text itself to the View, and React Native takes bare text only inside a Text.
  return (
    <View style={styles.summary}>
      {isBrought && threshold ? (
        // The notes of the bag say what is still to be paid.
        <Text style={styles.threshold}>{`${threshold}${isBag ? '*' : ''}`}</Text>
      ) : null}
      <Row label="Subtotal:" amount={formatCurrency(subTotal ?? 0)} />
      {totalOrderLevelDiscount ? (
        <>
          <Row label="Discounts & Promotions:" amount={`-${formatCurrency(totalOrderLevelDiscount)}`} />
          <DiscountBanner />
        </>
      ) : null}
      {shouldRenderTax(order) &&
        (typeof tax === 'number' ? <Row label="Tax:" amount={formatCurrency(tax)} /> : !isPaidInApp && <UnknownTax />)}
      {isBrought && <DeliveryRow order={order} isBag={isBag} />}
      {shouldRenderChargeList(order) && <FeesLink order={order} />}
      {isBrought && bill.tip !== undefined && <Row label="Tip:" amount={formatCurrency(bill.tip)} />}
      {bill.donation ? <Row label="Donation:" amount={formatCurrency(bill.donation)} /> : null}
      <View style={styles.totals}>
        <Text style={textStyles.small}>{countText(order.totalItemCount)}</Text>
        <Row label="Total:" amount={formatCurrency(bill.total)} isTotal />
      </View>
      {totalDiscount ? <DiscountSavingTile totalDiscount={totalDiscount} /> : null}
    </View>
  );
}

/**
 * The link keeps a touch height of at least `touchSize`, while its negative margins take 16 of
 * that back from the column's layout.
 */
const styles = StyleSheet.create({
  summary: { gap: 8, paddingVertical: 14 },
  row: { flexDirection: 'row', gap: 8 },
  label: { flex: 1 },
  unknown: { alignItems: 'center' },
  before: { ...textStyles.body, color: colors.gray, textDecorationLine: 'line-through' },
  link: { minHeight: touchSize, alignItems: 'center', marginVertical: -8 },
  linkText: { ...textStyles.body, textDecorationLine: 'underline' },
  threshold: {
    ...textStyles.small,
    ...font(Weights.SemiBold),
    padding: 10,
    borderRadius: innerRadius,
    overflow: 'hidden',
    color: colors.heavyMetal,
    backgroundColor: colors.highlightYellow,
  },
  totals: { marginTop: 4, paddingTop: 12, borderTopWidth: 1, borderTopColor: colors.separator },
  total: textStyles.title,
});
