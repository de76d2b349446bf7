/*
 * Lists the customer's gift cards, each as a row, with a tile to add another one or a note that
 * the wallet is full. Cards and errors come from the store, and a load is dispatched when the
 * screen is about to get focus and when the useReturn callback runs while it is focused. Once a
 * list is there it stays visible even if a later load fails, and the full-page failure is kept for
 * having no list at all. The rows dispatch their removals themselves, and this screen shows their
 * progress and errors.
 */
import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { BackButton } from '#/common/buttons/BackButton';
import { AddGiftCardTile } from '#/common/cards/AddTiles';
import { ListCard } from '#/common/cells/ListCard';
import { ErrorBanner } from '#/common/faces/ErrorBanner';
import { FailedFace } from '#/common/faces/FailedFace';
import { LoadingIndicator } from '#/common/faces/LoadingIndicator';
import { PageArea } from '#/common/faces/PageArea';
import { ToolbarTitle } from '#/common/headers/ToolbarTitle';
import { useReturn } from '#/common/hooks/useReturn';
import { canAddGiftCard, getPaymentCardsLimit } from '#/foundation/commonUtils';
import { AddPhysicalGiftCardFlow, TOTAL_GIFT_CARDS_LIMIT } from '#/foundation/constants';
import { APPLICATION_ACTION, captureSentryBreadcrumb, USER_ACTION_BUTTON_CLICK } from '#/foundation/crashReport';
import { ErrorDisplayType } from '#/foundation/errors';
import { flex1 } from '#/foundation/layout';
import { gap, sideMargin } from '#/foundation/scale';
import { to } from '#/router/actions';
import type { ScreenOptions, ScreenProps } from '#/router/types';
import { useNavigationEvent } from '#/router/useNavigationEvent';
import { unseen } from '#/state/actions/app/common';
import { addGiftCardFromAction } from '#/state/actions/giftCards/addGiftCard';
import { loadGiftCardsAction } from '#/state/actions/giftCards/giftCardList';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { GiftCardRow } from './GiftCardRow';
import { getOrigin } from './leaveFlow';
import { StaleCardsBanner } from './StaleCardsBanner';
import { WalletFull } from './WalletFull';

/**
 * Made by hand in the shape ErrorBanner takes, because a locked card is a state of the list and
 * not a failed request.
 */
const LOCKED = {
  displayType: ErrorDisplayType.BANNER,
  messageDescription: 'There is an error with one or more of your cards below.',
};

/** The customer's gift cards, one below the other. */
export function ManageGiftCardsScreen({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  const { giftCards, error } = useAppSelector(state => state.giftCards);
  const removal = useAppSelector(state => state.removedCard);
  const preferences = useAppSelector(state => state.session.preferences);
  // Counts a list that hasn't arrived as 0 cards. That does no harm to the view, since the tile
  // and the note stand behind the loading or failure face until then.
  const hasRoom = canAddGiftCard(preferences, giftCards?.length ?? 0);
  const from = getOrigin(navigation);

  useEffect(() => captureSentryBreadcrumb('Manage GC: Display', APPLICATION_ACTION), []);
  const load = () => dispatch(loadGiftCardsAction());
  // This covers coming back from another screen as well, for instance after a card was added or
  // changed there. The mount effect above therefore only leaves its breadcrumb.
  useNavigationEvent(navigation, 'willFocus', () => {
    captureSentryBreadcrumb('Manage GC: Reload Card', USER_ACTION_BUTTON_CLICK);
    load();
  });
  // Refreshes the list only if this screen is the focused one. Otherwise the focus event does it
  // later.
  useReturn(() => {
    if (navigation.isFocused()) dispatch(unseen(loadGiftCardsAction()));
  });

  // The origin travels along as a route param. The store is told of the flow just when that origin
  // is ManageCards, and other origins rely on the param alone.
  function add() {
    navigation.navigate(to('AddGiftCard', { from, slideUp: true }));
    // A customer who came from the Scan tab is led back there, where the new card is among the others.
    if (from === 'ManageCards') dispatch(addGiftCardFromAction(AddPhysicalGiftCardFlow.MY_CARDS_SCREEN));
  }

  // Loading ends with either a list or an error, so a failed first load shows the retry face and
  // not an endless spinner. The banner has room for one message, and a locked card takes
  // precedence over a failed removal. The tile and the full-wallet note exclude each other through
  // hasRoom.
  return (
    <View style={flex1}>
      <PageArea
        isLoading={!giftCards && !error}
        face={!giftCards && <FailedFace title="We couldn’t load your gift cards" error={error} onRetry={load} />}
      >
        <StaleCardsBanner />
        <ErrorBanner error={giftCards?.some(({ isLocked }) => isLocked) ? LOCKED : removal.error} />
        <ScrollView contentContainerStyle={styles.page}>
          <ListCard>
            {giftCards?.map(card => (
              <GiftCardRow key={card.giftCardID} card={card} navigation={navigation} />
            ))}
            {hasRoom && <AddGiftCardTile onPress={add} />}
          </ListCard>
          {!hasRoom && <WalletFull most={getPaymentCardsLimit(preferences, TOTAL_GIFT_CARDS_LIMIT)} />}
        </ScrollView>
      </PageArea>
      <LoadingIndicator isLoading={removal.isLoading} />
    </View>
  );
}

// The back button is set here explicitly, on the left, where this screen has no close button on
// the right.
ManageGiftCardsScreen.navigationOptions = {
  headerLeft: <BackButton />,
  headerTitle: <ToolbarTitle>Manage Gift Cards</ToolbarTitle>,
} satisfies ScreenOptions;

const styles = StyleSheet.create({
  page: { gap, paddingHorizontal: sideMargin, paddingVertical: 20 },
});
