/*
 * Shows one gift card from the wallet, found by the ID in the route, with its balance, Apple
 * Wallet button and actions. The list in the store is the single source: the page dispatches a
 * load of the whole list when it mounts and again on a return, then picks its card out of it.
 * While a card is at hand it stays on screen through reloads and failures, and the loading state
 * and the full-page faces are for when there is none. Errors of actions on the card and a running
 * removal have their own places in the store and are drawn over or above the content.
 */
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { CloseButton } from '#/common/buttons/CloseButton';
import { ErrorBanner } from '#/common/faces/ErrorBanner';
import { FailedFace } from '#/common/faces/FailedFace';
import { LoadingIndicator } from '#/common/faces/LoadingIndicator';
import { PageArea } from '#/common/faces/PageArea';
import { PageFace } from '#/common/faces/PageFace';
import { ToolbarTitle } from '#/common/headers/ToolbarTitle';
import { useReturn } from '#/common/hooks/useReturn';
import { APPLICATION_ACTION, captureSentryBreadcrumb } from '#/foundation/crashReport';
import { flex1 } from '#/foundation/layout';
import { sideMargin, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { isRouteOpen } from '#/router/routeRecords';
import type { ScreenOptions, ScreenProps } from '#/router/types';
import { unseen } from '#/state/actions/app/common';
import { loadGiftCardsAction } from '#/state/actions/giftCards/giftCardList';
import { GIFT_CARD_DETAIL_SCREEN } from '#/state/analytics/vocabulary';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { AppleWalletButton } from '../my-cards/AppleWalletButton';
import { GiftCard } from '../my-cards/GiftCard';
import { CardBalance } from './CardBalance';
import { CardDeeds } from './CardDeeds';
import { StaleCardsBanner } from './StaleCardsBanner';

/** A card that has just been removed stays to be seen while its page goes. */
function useCard(giftCardID: number) {
  // Finds nothing while the list isn't there, and nothing once the card has left it.
  const card = useAppSelector(state => state.giftCards.giftCards?.find(one => one.giftCardID === giftCardID));
  const isLeaving = useAppSelector(state => !isRouteOpen(state.nav, 'GiftCardDetail'));
  const [last, setLast] = useState(card);
  // Sets state during render, which React answers by rendering again at once. The comparison with
  // last is what stops this from looping, and it lets a reloaded card object replace the
  // remembered one.
  if (card && card !== last) setLast(card);
  // The remembered card is used just when the route is no longer open. If the card disappears
  // while the page stays, the result is undefined and the page says that the card is gone.
  return card ?? (isLeaving ? last : undefined);
}

/** One gift card: for the register, and all that can be done with it. */
export function GiftCardDetailsScreen({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  const { giftCards, error, isLoading } = useAppSelector(state => state.giftCards);
  const wishError = useAppSelector(state => state.giftCardDetail.error);
  const isRemoving = useAppSelector(state => state.removedCard.isLoading);
  // A route without the param gives -1 and is then treated like a card that isn't in the list.
  const card = useCard(navigation.getParam('giftCardID', -1));

  const load = () => dispatch(loadGiftCardsAction());
  // Loads even if the list is already in the store, since its balances may be old. dispatch keeps
  // its identity, so this runs on mount and not on each render.
  useEffect(() => {
    captureSentryBreadcrumb('GiftCard details: Display', APPLICATION_ACTION);
    dispatch(loadGiftCardsAction());
  }, [dispatch]);
  // A register may have taken something off it.
  useReturn(() => {
    // The page can still be mounted beneath another one, and then it leaves the reload alone.
    if (navigation.isFocused()) dispatch(unseen(loadGiftCardsAction()));
  });

  // With an error the missing card may merely not have been loaded, so a retry is offered. Without
  // one, the list was read and the card isn't in it.
  const face = error ? (
    <FailedFace title="We couldn’t load your card" error={error} onRetry={load} />
  ) : (
    <PageFace picture="gift" title="This card is no longer in your wallet" />
  );
  // The first render comes before the effect has asked for anything, when isLoading can still be
  // false. Having neither a list nor an error therefore counts as loading too, or the page would
  // claim for a moment that the card is gone.
  return (
    <View style={flex1}>
      <PageArea isLoading={!card && (isLoading || !(giftCards || error))} face={!card && face}>
        <StaleCardsBanner />
        <ErrorBanner error={wishError} />
        {card && (
          <ScrollView contentContainerStyle={styles.page}>
            <Text style={styles.heading}>Present at the register</Text>
            <GiftCard cardInfo={card} testID="gift_card_detail" />
            <CardBalance card={card} />
            <AppleWalletButton cardID={String(card.giftCardID)} />
            <CardDeeds card={card} navigation={navigation} />
          </ScrollView>
        )}
      </PageArea>
      <LoadingIndicator isLoading={isRemoving} />
    </View>
  );
}

GiftCardDetailsScreen.navigationOptions = {
  headerTitle: <ToolbarTitle>Gift Card Details</ToolbarTitle>,
  headerRight: <CloseButton appScreenName={GIFT_CARD_DETAIL_SCREEN} />,
} satisfies ScreenOptions;

const styles = StyleSheet.create({
  page: { gap: 16, paddingHorizontal: sideMargin, paddingTop: 20, paddingBottom: 40 },
  heading: { ...textStyles.heading, textAlign: 'center' },
});
