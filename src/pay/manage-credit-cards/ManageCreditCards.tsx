/*
 * Draws up to two card lists and has them loaded whenever the screen gains focus. Load actions go
 * to the store, and the state of each list comes back through the creditCard slice: 'awaited' and
 * 'missing' decide between a loading indicator, one failure for the whole page, and the sections.
 * A card added while the screen has focus prompts another load of the in-app list. Leaving clears
 * the cards and forgets the newly added one.
 */
import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { BackButton } from '#/common/buttons/BackButton';
import { ErrorBanner } from '#/common/faces/ErrorBanner';
import { FailedFace } from '#/common/faces/FailedFace';
import { LoadingIndicator } from '#/common/faces/LoadingIndicator';
import { ToolbarTitle } from '#/common/headers/ToolbarTitle';
import { useChange } from '#/common/hooks/useChange';
import { FadingView } from '#/common/pictures/FadingView';
import { isInAppPaymentCreditCardEnabled } from '#/foundation/commonUtils';
import { APPLICATION_ACTION, captureSentryBreadcrumb } from '#/foundation/crashReport';
import { flex1 } from '#/foundation/layout';
import type { ScreenOptions, ScreenProps } from '#/router/types';
import { useNavigationEvent } from '#/router/useNavigationEvent';
import * as card from '#/state/actions/pay/creditCard';
import { MANAGE_CREDIT_CARD_SCREEN } from '#/state/analytics/vocabulary';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { InAppCards } from './InAppCards';
import { SavedCards } from './SavedCards';

/** The cards that pay for orders and fuel, and those that reload gift cards. */
export function ManageCreditCardsScreen({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  const preferences = useAppSelector(state => state.session.preferences);
  const cards = useAppSelector(state => state.creditCard);
  const isInAppEnabled = isInAppPaymentCreditCardEnabled(preferences);
  // The preference alone decides whether in-app cards are asked for. The store's flag can still
  // withhold their section, as after a failure that marks them as not for this customer.
  const takesInAppCards = isInAppEnabled && !cards.isInAppCreditCardDisabled;

  const loadSaved = () => dispatch(card.getCreditCardsAction());
  const loadInApp = () => dispatch(card.getInAppCreditCardsAction(true));
  // Also the retry of the whole-page failure; the sections retry just their own list.
  const load = () => {
    loadSaved();
    if (isInAppEnabled) loadInApp();
  };
  useNavigationEvent(navigation, 'didFocus', load);

  // The form may have been left before its answer came: then this list is older than the new card.
  const newCard = useAppSelector(state => state.inAppCreditCard.newUserPaymentSourceId);
  // Null is the reset and no card. While another screen has the focus nothing is asked, because
  // the next didFocus loads the list anyway.
  useChange(newCard, () => newCard !== null && navigation.isFocused() && loadInApp());
  useEffect(() => {
    captureSentryBreadcrumb('ProfileScreen: Manage CC Screen', APPLICATION_ACTION);
    return () => {
      dispatch(card.clearCreditCardsAction());
      // What was added here is for later: checkout goes on choosing the customer's default.
      dispatch(card.resetInAppCreditCardAction());
    };
  }, [dispatch]);

  // A section that isn't offered has no say, or the state of a list nobody sees would sway the two
  // checks below.
  const lists = takesInAppCards ? [cards.savedCardsAre, cards.inAppCardsAre] : [cards.savedCardsAre];
  // Both checks want all lists to agree. With saved cards 'missing' and in-app cards 'awaited'
  // neither holds, and the sections are drawn.
  const hasFailed = lists.every(list => list === 'missing');
  const isWaiting = lists.every(list => list === 'awaited');

  return (
    <View style={flex1}>
      <ErrorBanner error={cards.error} />
      <FadingView isVisible={!isWaiting} style={flex1}>
        <ScrollView contentContainerStyle={styles.page}>
          {hasFailed ? (
            <FailedFace title="We couldn’t load your cards" error={cards.error} onRetry={load} />
          ) : (
            <>
              {takesInAppCards && <InAppCards onRetry={loadInApp} />}
              <SavedCards navigation={navigation} onRetry={loadSaved} />
            </>
          )}
        </ScrollView>
      </FadingView>
      <LoadingIndicator isLoading={isWaiting} loadingMessage="Loading credit cards..." />
    </View>
  );
}

ManageCreditCardsScreen.navigationOptions = {
  headerLeft: <BackButton appScreenName={MANAGE_CREDIT_CARD_SCREEN} />,
  headerTitle: <ToolbarTitle>Manage Credit Cards</ToolbarTitle>,
} satisfies ScreenOptions;

const styles = StyleSheet.create({ page: { flexGrow: 1, paddingBottom: 32 } });
