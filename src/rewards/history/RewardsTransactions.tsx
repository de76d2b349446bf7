/*
 * Lists past purchases page by page, under a header with the points and above a note that stays in
 * place while the list scrolls. On mount it asks for the first page and, if rewards are available,
 * for a fresh count of points; later pages are added by asking for the one after `currentPage`.
 * Each transaction is turned into plain row texts first, and a tap passes its purchase ID on to
 * the details screen. The note depends on whether rewards are available, and its details link goes
 * through the shared opener for the expiration page.
 */
import { useEffect } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { useStore } from 'react-redux';
import { CloseButton } from '#/common/buttons/CloseButton';
import { WordLink } from '#/common/buttons/WordLink';
import { PageFace } from '#/common/faces/PageFace';
import { ToolbarTitle } from '#/common/headers/ToolbarTitle';
import { HistoryRow } from '#/common/history/HistoryRow';
import { PagedList } from '#/common/history/PagedList';
import { Icon } from '#/common/pictures/Icon';
import { colors } from '#/foundation/colors';
import { font, Weights } from '#/foundation/fonts';
import { formatCurrency, formatExpiryDate } from '#/foundation/formatters';
import { flex1, footerShadow } from '#/foundation/layout';
import { cardRadius, gap, sideMargin, textStyles, touchSize } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { to } from '#/router/actions';
import type { ScreenOptions, ScreenProps } from '#/router/types';
import { orderStart } from '#/state/actions/bag/ways';
import { reloadRewards } from '#/state/actions/rewards/rewards';
import {
  getSweepstakesTransactionsAction,
  type LoyaltyTransaction,
  loadTransactionAction,
} from '#/state/actions/rewards/transactions';
import { trackDetailsLinkTap } from '#/state/analytics/app';
import { trackStartOrderTap } from '#/state/analytics/stores';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import type { RootState } from '#/state/storeRef';
import { PointsHeader } from '../landing/PointsHeader';
import { useExpirationPage } from './useExpirationPage';

/**
 * Gives the last text of a row: the points if there is a number, otherwise the status in lower
 * case, or undefined when neither is known.
 */
function describePoints({ loyaltyInfo }: LoyaltyTransaction) {
  const { pointsEarned, status } = loyaltyInfo ?? {};
  // The check is for a number and not for truthiness, so 0 still reads "0 pts earned". Fractions
  // are cut off, not rounded: 40.6 gives "40 pts earned".
  return typeof pointsEarned === 'number' ? `${Math.trunc(pointsEarned)} pts earned` : status?.toLowerCase();
}

/**
 * Leading zeros of a store number are dropped, so "Store 00123" becomes "Store #123"; a location
 * that does not begin with "Store " stays as it is. An amount of 0 is still formatted, and only an
 * amount that is not a number is left out.
 */
const describeTransaction = (transaction: LoyaltyTransaction) => ({
  title: transaction.transactionDate ? formatExpiryDate(transaction.transactionDate) : 'Date unknown',
  detail: transaction.transactionLocation?.replace(/^Store 0*/, 'Store #'),
  amount: typeof transaction.transactionAmount === 'number' ? formatCurrency(transaction.transactionAmount) : undefined,
  note: describePoints(transaction),
});

/**
 * The label keeps this link apart in analytics from the one in the note below the list, which
 * sends "footer_details".
 */
const trackHeaderDetails = () => trackDetailsLinkTap({ component_label: 'header_details' });

/** The points, and the way to what sweepstakes have cost of them. */
function Top() {
  // The sweepstakes button only dispatches an action; nothing in this component navigates.
  const dispatch = useAppDispatch();
  return (
    <View style={styles.top}>
      <View style={[styles.card, styles.points]}>
        <PointsHeader name="YOUR POINTS" hasDetails trackDetails={trackHeaderDetails} />
      </View>
      <Pressable
        style={({ pressed }) => [styles.card, styles.link, pressed && styles.pressed]}
        accessibilityRole="button"
        onPress={() => dispatch(getSweepstakesTransactionsAction())}
        testID="sweepstakes_history_bttn"
      >
        <Icon name="ticket" size={20} color={colors.red} />
        <Text style={styles.linkText}>View Sweepstakes Entries History</Text>
        <Icon name="next" size={20} color={colors.boulder} />
      </Pressable>
    </View>
  );
}

function Note() {
  // Called before the choice between the two notes, because hooks must run in the same order on
  // every render, whichever note is shown.
  const openExpiration = useExpirationPage();
  const isRewardsAvailable = useAppSelector(state => state.session.isRewardsAvailable);
  // Reports the tap first. The opener then shows the loading state before it dispatches the
  // request for the expiring points.
  const showDetails = () => {
    trackDetailsLinkTap({ component_label: 'footer_details' });
    openExpiration();
  };
  // With "maximum" the bottom edge takes the larger of the device inset and the style's own bottom
  // padding, not the sum of both.
  return (
    <SafeAreaView style={styles.note} edges={{ bottom: 'maximum' }}>
      {isRewardsAvailable ? (
        <>
          <Text style={textStyles.small}>
            NOTE: Rewards transactions will appear within 24 hours. Only the last 12 months of purchases are displayed.
            Tap details to see Points expiring in the next 90 days.
          </Text>
          <WordLink style={styles.details} onPress={showDetails} testID="footer_details_bttn">
            DETAILS
          </WordLink>
        </>
      ) : (
        <>
          <Text style={styles.unavailable}>RUVO REWARDS IS TEMPORARILY UNAVAILABLE</Text>
          <Text style={textStyles.small}>
            Transactions and points may not appear until the system is restored. Once available, recent activity will
            update within 24 hours. Only the past 12 months of purchases are shown, and points expire 12 months after
            they're earned if not redeemed.
          </Text>
        </>
      )}
    </SafeAreaView>
  );
}

/** What the customer has bought, and the points that it brought. */
export function RewardsTransactionsScreen({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  const { transactions, currentPage, totalPages, isLoading, error } = useAppSelector(state => state.transactions);
  // Counts on from the page in the state: with `currentPage` at 2 it asks for page 3. The list
  // uses the same function for more rows and for a retry.
  const loadNext = () => dispatch(loadTransactionAction(currentPage + 1));
  // The store is read inside the effect instead of through a selector. As a dependency, the
  // availability flag would run the effect again on each change and ask for the first page once
  // more.
  const { getState } = useStore<RootState>();
  useEffect(() => {
    dispatch(loadTransactionAction(1));
    // The newest purchase may have brought points since they were last counted.
    if (getState().session.isRewardsAvailable) dispatch(reloadRewards);
  }, [dispatch, getState]);

  // The details screen reads the ID back under the name `transactionId`, so the two names must
  // stay the same.
  const open = ({ transactionPurchaseID }: LoyaltyTransaction) =>
    navigation.navigate(to('RewardsTransactionsDetails', { transactionId: transactionPurchaseID }));
  // The tap is reported before the navigation starts.
  const startOrder = () => {
    trackStartOrderTap();
    navigation.navigate(orderStart);
  };

  // `onMore` is handed over only while pages remain: with 3 pages in total it is there on pages 1
  // and 2 and undefined on page 3. A transaction without a purchase ID falls back to its place in
  // the list as its key.
  return (
    <View style={flex1}>
      <PagedList
        rows={transactions}
        isLoading={isLoading}
        error={error}
        keyOf={({ transactionPurchaseID }, place) => transactionPurchaseID ?? String(place)}
        draw={transaction => <HistoryRow {...describeTransaction(transaction)} onPress={() => open(transaction)} />}
        onMore={currentPage < totalPages ? loadNext : undefined}
        onRetry={loadNext}
        failedTitle="We couldn’t load your transactions"
        empty={
          <PageFace
            picture="rewards"
            title="You have no transactions yet."
            text="Earn 350 Welcome Points today after your first eligible purchase using the App!"
            button={{ text: 'Start Order', onPress: startOrder, testID: 'start_order_bttn' }}
          />
        }
        header={<Top />}
      />
      <Note />
    </View>
  );
}

RewardsTransactionsScreen.navigationOptions = {
  headerTitle: <ToolbarTitle>Rewards Transactions</ToolbarTitle>,
  headerRight: <CloseButton />,
} satisfies ScreenOptions;

/**
 * `overflow: 'hidden'` clips the grey of a pressed card to its rounded corners. `flex: 1` on the
 * link text takes up the spare width and so pushes the arrow to the far edge.
 */
const styles = StyleSheet.create({
  top: { gap },
  card: { borderRadius: cardRadius, overflow: 'hidden', backgroundColor: colors.white },
  points: { paddingTop: 8 },
  link: {
    minHeight: touchSize,
    flexDirection: 'row',
    alignItems: 'center',
    gap,
    paddingHorizontal: 16,
    paddingVertical: 8,
  },
  linkText: { ...textStyles.body, ...font(Weights.SemiBold), flex: 1 },
  pressed: { backgroundColor: colors.lightGrey },
  note: { ...footerShadow, paddingTop: 12, paddingHorizontal: sideMargin, backgroundColor: colors.white },
  details: { alignSelf: 'flex-start' },
  unavailable: { ...textStyles.small, ...font(Weights.Bold), marginBottom: 4, color: colors.heavyMetal },
});
