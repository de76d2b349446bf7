/*
 * Lists the customer's fuel transactions and opens the receipt of the one pressed. The load is
 * dispatched on mounting and again on retry; rows, loading flag and error come back through the
 * store and go to PagedList, which gets the texts for the failed and the empty state as well. Each
 * transaction is reduced to a few plain texts before it is drawn.
 */
import { useEffect } from 'react';
import { BackButton } from '#/common/buttons/BackButton';
import { PageFace } from '#/common/faces/PageFace';
import { ToolbarTitle } from '#/common/headers/ToolbarTitle';
import { HistoryRow } from '#/common/history/HistoryRow';
import { PagedList } from '#/common/history/PagedList';
import { removeLeadingZeros } from '#/foundation/commonUtils';
import { readDate } from '#/foundation/dates';
import { formatCurrency } from '#/foundation/formatters';
import { to } from '#/router/actions';
import type { ScreenProps } from '#/router/types';
import { type FuelTransaction, loadFuelTransactionAction } from '#/state/actions/fuel/fuelTransaction';
import { trackFuelComponentTap } from '#/state/analytics/fuel';
import { EventHeaderTags, FUEL_RECEIPT, FUEL_RECEIPT_SCREEN } from '#/state/analytics/vocabulary';
import { useAppDispatch, useAppSelector } from '#/state/hooks';

/**
 * A missing date is passed on as null, and whatever readDate finds invalid is written as unknown,
 * so the row still has a title to press.
 */
const formatDay = (date?: string | null) => {
  const day = readDate(date ?? null);
  return day.isValid ? day.format('MMMM DD, YYYY') : 'Date unknown';
};

/**
 * Store and amount are left undefined when they weren't told. The amount is tested by type, so a
 * total of 0 is still written.
 */
const describe = ({ transactionDate, store, itemDetail }: FuelTransaction) => ({
  title: formatDay(transactionDate),
  detail: store?.storeNumber ? `Store #${removeLeadingZeros(store.storeNumber)}` : undefined,
  amount: typeof itemDetail?.totalAmount === 'number' ? formatCurrency(itemDetail.totalAmount) : undefined,
});

/** What the customer has fueled with the app. */
export function FuelTransactionsScreen({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  const { transactions, isLoading, error } = useAppSelector(state => state.fuelTransactions);
  const load = () => dispatch(loadFuelTransactionAction());
  useEffect(() => void dispatch(loadFuelTransactionAction()), [dispatch]);

  // Hands over the id alone, and the receipt screen loads the details by itself. The tap is
  // tracked after the navigation has been dispatched.
  const open = ({ transactionId }: FuelTransaction) => {
    navigation.navigate(to('ViewFuelTransactionDetail', { transactionId, isPumpActivation: false }));
    trackFuelComponentTap({
      app_screen_view: FUEL_RECEIPT_SCREEN,
      custom_screen_name: FUEL_RECEIPT,
      component_type: EventHeaderTags.LIST_OPTION,
      component_label: 'fuel receipt details',
    });
  };

  // A transaction without an id takes its place in the list as its key, so such rows don't share
  // one.
  return (
    <PagedList
      rows={transactions}
      isLoading={isLoading}
      error={error}
      keyOf={({ transactionId }, place) => transactionId ?? String(place)}
      draw={transaction => <HistoryRow {...describe(transaction)} onPress={() => open(transaction)} />}
      onRetry={load}
      failedTitle="We couldn’t load your fuel transactions"
      empty={<PageFace picture="fuel" title="You have no fuel transactions." />}
    />
  );
}

FuelTransactionsScreen.navigationOptions = {
  headerTitle: <ToolbarTitle>Fuel Transactions</ToolbarTitle>,
  headerLeft: <BackButton />,
};
