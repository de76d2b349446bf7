/*
 * Samples lists of past purchases and a receipt. Purchases wraps the paged list with defaults, so
 * that each sample names only what sets it apart, while the receipt is put together from its parts
 * in reading order. Rows and amounts are ready-made strings, so nothing here formats dates or
 * money.
 */
import { StyleSheet, View } from 'react-native';
import { PageFace } from '#/common/faces/PageFace';
import { HistoryRow } from '#/common/history/HistoryRow';
import { PagedList } from '#/common/history/PagedList';
import {
  Receipt,
  ReceiptHead,
  ReceiptPoints,
  ReceiptRow,
  ReceiptRule,
  ReceiptSavings,
  ReceiptThanks,
} from '#/common/history/Receipt';
import { colors } from '#/foundation/colors';
import { ErrorDisplayType } from '#/foundation/errors';
import type { SampleGroup } from './samples';

/**
 * The dates must differ, because keyOf makes the date the key of a row. The second row has pending
 * points in place of a number.
 */
const purchases = [
  { date: 'March 05, 2026', store: 'Store #571', amount: '$12.34', points: '123 pts earned' },
  { date: 'February 27, 2026', store: 'Store #8186', amount: '$4.10', points: 'pending' },
];
const failed = { error: 'SE500', displayType: ErrorDisplayType.IGNORE };

type Sample = { rows?: typeof purchases; error?: typeof failed | null; hasMore?: boolean };

/**
 * Two props together choose the kind of failure. With an error and hasMore the list gets an onMore
 * callback, so it was the next page that failed; with an error alone onMore is undefined, and the
 * load itself failed. A default applies only to a prop left out, so an empty rows array stays
 * empty and brings up the empty face.
 */
const Purchases = ({ rows = purchases, error = null, hasMore = false }: Sample) => (
  <View style={styles.page}>
    <PagedList
      rows={rows}
      isLoading={false}
      error={error}
      keyOf={({ date }) => date}
      draw={({ date, store, amount, points }) => (
        <HistoryRow title={date} detail={store} amount={amount} note={points} onPress={() => {}} />
      )}
      onMore={hasMore ? () => {} : undefined}
      onRetry={() => {}}
      failedTitle="We Couldn’t Load Your Purchases"
      empty={<PageFace picture="rewards" title="Nothing here yet" text="Your first purchase will show up here." />}
    />
  </View>
);

/**
 * The parts add up to the whole, 123 + 1000 = 1123; change them together, or the breakdown
 * contradicts its total.
 */
const points = {
  status: 'AVAILABLE',
  pointsEarned: 1123,
  pointsBreakdownInfo: [
    { pointSourceName: 'Base points', pointsEarned: 123 },
    { pointSourceName: 'Double points', pointsEarned: 1000 },
  ],
};

export const historySamples: SampleGroup = {
  title: 'Histories and receipts',
  samples: [
    { name: 'A history', draw: () => <Purchases /> },
    { name: 'Its next page failed', draw: () => <Purchases error={failed} hasMore /> },
    { name: 'It couldn’t be loaded anew', draw: () => <Purchases error={failed} /> },
    { name: 'An empty one', draw: () => <Purchases rows={[]} /> },
    {
      name: 'A receipt',
      // The sums agree here too: $5.98 for the bagels and $0.75 for the cream cheese make $6.73.
      // The addition is done by hand, since each row just prints the value it is given.
      draw: () => (
        <View style={styles.receipt}>
          <Receipt>
            <ReceiptHead
              number="48210"
              dateTime="March 5, 2026 3:07 pm"
              place="Ruvo #571"
              address="1 Main St, Larkmoor, KS 67496"
              payment="Gift card"
            />
            <ReceiptRule />
            <ReceiptRow label="2  Bagel" value="$5.98" />
            <ReceiptRow label="+ Cream cheese" value="$0.75" isIndented />
            <ReceiptRule />
            <ReceiptRow label="Total" value="$6.73" isBold />
            <ReceiptSavings text="You saved $1.00 on this order!" />
            <ReceiptPoints info={points} />
            <ReceiptThanks text="Thank you for shopping at Ruvo!" />
          </Receipt>
        </View>
      ),
    },
  ],
};

/**
 * Fixed heights bound the list and the receipt, which would otherwise have no edge to scroll
 * within.
 */
const styles = StyleSheet.create({
  page: { height: 300, backgroundColor: colors.concrete },
  receipt: { height: 620, backgroundColor: colors.concrete },
});
