import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { BackButton } from '#/common/buttons/BackButton';
import { GiftCardPicture } from '#/common/cards/GiftCardPicture';
import { GiftCardTile } from '#/common/cards/GiftCardTile';
import { ErrorBanner } from '#/common/faces/ErrorBanner';
import { FailedFace } from '#/common/faces/FailedFace';
import { LoadingIndicator } from '#/common/faces/LoadingIndicator';
import { PageArea } from '#/common/faces/PageArea';
import { ToolbarTitle } from '#/common/headers/ToolbarTitle';
import { colors } from '#/foundation/colors';
import { canAddGiftCard, getPaymentCardsLimit } from '#/foundation/commonUtils';
import { AddPhysicalGiftCardFlow, TOTAL_GIFT_CARDS_LIMIT } from '#/foundation/constants';
import { APPLICATION_ACTION, captureSentryBreadcrumb } from '#/foundation/crashReport';
import { ErrorDisplayType } from '#/foundation/errors';
import { flex1 } from '#/foundation/layout';
import { cardRadius, gap, sideMargin, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import type { ScreenOptions, ScreenProps } from '#/router/types';
import { useNavigationEvent } from '#/router/useNavigationEvent';
import { addGiftCardFromAction } from '#/state/actions/giftCards/addGiftCard';
import { loadGiftCardsAction } from '#/state/actions/giftCards/giftCardList';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { GiftCardRow } from './GiftCardRow';
import { getOrigin } from './leaveFlow';
import { StaleCardsBanner } from './StaleCardsBanner';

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
  const from = getOrigin(navigation);

  useEffect(() => captureSentryBreadcrumb('Manage GC: Display', APPLICATION_ACTION), []);
  const load = () => dispatch(loadGiftCardsAction());
  useNavigationEvent(navigation, 'willFocus', load);

  function add() {
    navigation.navigate({ routeName: 'AddGiftCard', key: 'AddGiftCard', params: { from, slideUp: true } });
    // Who comes from the Scan tab sees the new card there among the others.
    if (from === 'ManageCards') dispatch(addGiftCardFromAction(AddPhysicalGiftCardFlow.MY_CARDS_SCREEN));
  }

  return (
    <View style={flex1}>
      <PageArea
        isLoading={!giftCards && !error}
        face={!giftCards && <FailedFace title="We couldn’t load your gift cards" error={error} onRetry={load} />}
      >
        <StaleCardsBanner />
        <ErrorBanner error={giftCards?.some(({ isLocked }) => isLocked) ? LOCKED : removal.error} />
        <ScrollView contentContainerStyle={styles.page}>
          {giftCards && giftCards.length > 0 && (
            <View style={styles.card}>
              <View style={styles.rows}>
                {giftCards.map(card => (
                  <GiftCardRow key={card.giftCardID} card={card} navigation={navigation} />
                ))}
              </View>
            </View>
          )}
          {canAddGiftCard(preferences, giftCards?.length ?? 0) ? (
            <View style={styles.card}>
              <GiftCardTile
                picture={<GiftCardPicture />}
                title="Add a Gift Card"
                subtitle="Keep all your cards in one spot"
                showBottomLine={false}
                onPress={add}
                testID="add_gift_card_bttn"
              />
            </View>
          ) : (
            <Text style={styles.full}>
              {`Maximum reached: you can keep up to ${getPaymentCardsLimit(preferences, TOTAL_GIFT_CARDS_LIMIT)} gift cards in the app.`}
            </Text>
          )}
        </ScrollView>
      </PageArea>
      <LoadingIndicator isLoading={removal.isLoading} />
    </View>
  );
}

ManageGiftCardsScreen.navigationOptions = {
  headerLeft: <BackButton />,
  headerTitle: <ToolbarTitle>Manage Gift Cards</ToolbarTitle>,
} satisfies ScreenOptions;

const styles = StyleSheet.create({
  page: { gap, paddingHorizontal: sideMargin, paddingVertical: 20 },
  card: { borderRadius: cardRadius, overflow: 'hidden', backgroundColor: colors.white },
  // The line of the last row lies outside the card.
  rows: { marginBottom: -1, paddingHorizontal: 16 },
  full: { ...textStyles.small, textAlign: 'center' },
});
