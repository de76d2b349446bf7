import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { BackButton } from '../../common/BackButton';
import { ErrorBanner } from '../../common/ErrorBanner';
import { FadingView } from '../../common/FadingView';
import { FailedFace } from '../../common/FailedFace';
import { LoadingIndicator } from '../../common/LoadingIndicator';
import { openCardForm } from '../../common/modal/firstCreditCard';
import { ToolbarTitle } from '../../common/ToolbarTitle';
import { isInAppPaymentCreditCardEnabled } from '../../foundation/commonUtils';
import { APPLICATION_ACTION, captureSentryBreadcrumb, USER_ACTION_BUTTON_CLICK } from '../../foundation/crashReport';
import { flex1 } from '../../foundation/layout';
import type { ScreenOptions, ScreenProps } from '../../router/types';
import { useNavigationEvent } from '../../router/useNavigationEvent';
import * as card from '../../state/actions/creditCard';
import { trackAddCreditCard, trackLinkListOption } from '../../state/analytics/payment';
import { EventHeaderTags, MANAGE_CREDIT_CARD_SCREEN } from '../../state/analytics/vocabulary';
import { useAppDispatch, useAppSelector } from '../../state/hooks';
import { getInAppCardExpiry, getInAppCardName, getMaskedCardName, getSavedCardExpiry } from '../cardTexts';
import { CardRow } from './CardRow';
import { CardSection } from './CardSection';

const screen = { app_screen_view: MANAGE_CREDIT_CARD_SCREEN };
const IN_APP = 'Fuel & Mobile Order Payment';
const SAVED = 'ruvo gift card reload';

const track = (component_container_label: string, component_label: 'edit' | 'remove') =>
  trackLinkListOption({ ...screen, component_container_label, component_label });

function addCard(isInApp: boolean) {
  if (openCardForm(isInApp)) trackAddCreditCard({ ...screen, component_type: EventHeaderTags.LIST_OPTION });
}

/** The cards that pay for orders and fuel, and those that reload gift cards. */
export function ManageCreditCardsScreen({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  const preferences = useAppSelector(state => state.session.preferences);
  const cards = useAppSelector(state => state.creditCard);
  const isInAppEnabled = isInAppPaymentCreditCardEnabled(preferences);
  const takesInAppCards = isInAppEnabled && !cards.isInAppCreditCardDisabled;

  const loadSaved = () => dispatch(card.getCreditCardsAction());
  const loadInApp = () => dispatch(card.getInAppCreditCardsAction(true));
  const load = () => {
    loadSaved();
    if (isInAppEnabled) loadInApp();
  };
  useNavigationEvent(navigation, 'didFocus', load);
  useEffect(() => {
    captureSentryBreadcrumb('ProfileScreen: Manage CC Screen', APPLICATION_ACTION);
    return () => {
      dispatch(card.clearCreditCardsAction());
      // What was added here is for later: checkout goes on choosing the customer's default.
      dispatch(card.resetInAppCreditCardAction());
    };
  }, [dispatch]);

  function removeInApp({ userPaymentSourceId }: card.InAppCreditCard) {
    track(IN_APP, 'remove');
    dispatch(card.deleteCreditCardModalAction(card.removeInAppCreditCardAction(userPaymentSourceId)));
  }

  function removeSaved({ id }: card.SavedCreditCard) {
    track(SAVED, 'remove');
    captureSentryBreadcrumb('ProfileScreen: Remove CC', USER_ACTION_BUTTON_CLICK);
    dispatch(card.deleteCreditCardModalAction(card.removeCreditCardAction(id)));
  }

  function edit({ id: creditCardId, description, expirationDate, type, lastFour }: card.SavedCreditCard) {
    track(SAVED, 'edit');
    const params = { creditCardId, description, expirationDate, type, lastFour };
    navigation.navigate({ routeName: 'EditCreditCard', key: 'EditCreditCard', params });
  }

  const lists = takesInAppCards ? [cards.savedCardsAre, cards.inAppCardsAre] : [cards.savedCardsAre];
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
              {takesInAppCards && (
                <CardSection
                  title={`${IN_APP}:`}
                  list={cards.inAppCardsAre}
                  onRetry={loadInApp}
                  onAdd={() => addCard(true)}
                  addID="add_inapp_cc_bttn"
                >
                  {cards.inAppCreditCards.map(one => {
                    const isExpired = card.cardIsExpired(one.expiryDate);
                    return (
                      <CardRow
                        key={one.userPaymentSourceId}
                        type={one.cardType}
                        name={getInAppCardName(one)}
                        expiry={getInAppCardExpiry(one.expiryDate, isExpired)}
                        isExpired={isExpired}
                        onRemove={() => removeInApp(one)}
                      />
                    );
                  })}
                </CardSection>
              )}
              <CardSection
                title="Ruvo Gift Card Reload:"
                note="Note: These credit cards can only be used for reloading gift cards in the app."
                list={cards.savedCardsAre}
                onRetry={loadSaved}
                onAdd={cards.addCreditCard === false ? undefined : () => addCard(false)}
                addID="add_saved_cc_bttn"
              >
                {cards.creditCards.map(one => (
                  <CardRow
                    key={one.id}
                    type={one.type}
                    name={getMaskedCardName(one.description, one.lastFour)}
                    expiry={getSavedCardExpiry(one)}
                    isExpired={one.isExpired}
                    onEdit={() => edit(one)}
                    onRemove={() => removeSaved(one)}
                  />
                ))}
              </CardSection>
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
