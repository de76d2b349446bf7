/*
 * Shows the activated offers with a button that leads to the rewards card, or, when there are
 * none, a face that says why. The offers come from the store; the screen itself remembers only the
 * one the customer last moved to, so that the button can report the right offer. Whether the hint
 * beside the button is needed is read from local storage, and pressing the button records there
 * that it isn't.
 */
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { PageFace } from '#/common/faces/PageFace';
import { PageFooter } from '#/common/faces/PageFooter';
import { resetTabBarAndNavigateToTabScreen } from '#/foundation/commonUtils';
import { PlainLocalStorage, REWARDS_DISABLED_ERROR, REWARDS_DISABLED_ERROR_TITLE } from '#/foundation/constants';
import { APPLICATION_ACTION, captureSentryBreadcrumb } from '#/foundation/crashReport';
import { flex1 } from '#/foundation/layout';
import { getPlainItem, setPlainItem } from '#/foundation/localStorage';
import { textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import type { RedeemedOffer } from '#/state/actions/rewards/rewards';
import { trackActiveOfferScanRewardAction } from '#/state/analytics/redemption';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { isSameActivation } from '#/state/reducers/rewards/redeemedOffers';
import { ActiveOffers } from './ActiveOffers';

const { SHOW_SCAN_REWARD_TOOLTIP } = PlainLocalStorage;

/** Tells where the rewards card is, until the customer has found it once. */
function useCardHint() {
  // Starts as known, so that the hint doesn't flash up while storage is being read. A failed read
  // leaves it hidden too.
  const [isKnown, setIsKnown] = useState(true);
  useEffect(() => {
    getPlainItem<boolean>(SHOW_SCAN_REWARD_TOOLTIP).then(
      stored => setIsKnown(stored === true),
      () => {},
    );
  }, []);
  // `learn` writes to storage and leaves the state alone, so its effect shows at the next mount.
  return { isHintShown: !isKnown, learn: () => setPlainItem(SHOW_SCAN_REWARD_TOOLTIP, true) };
}

/**
 * The order of the questions matters: first whether rewards are available at all, then whether an
 * activation is still without an answer. Only when neither applies does the page say that there
 * are none.
 */
function NoOffers() {
  const dispatch = useAppDispatch();
  const isRewardsAvailable = useAppSelector(state => state.session.isRewardsAvailable);
  const isOneOpen = useAppSelector(state => state.redeemedRewards.openRedemptions.length > 0);
  if (!isRewardsAvailable) {
    return <PageFace picture="rewards" title={REWARDS_DISABLED_ERROR_TITLE} text={REWARDS_DISABLED_ERROR} />;
  }
  if (isOneOpen) {
    return (
      <PageFace
        picture="rewards"
        title="Is Your Reward Active?"
        text="We haven’t heard yet. If it is, its barcode shows here within a minute."
      />
    );
  }
  const openRewards = () => dispatch(resetTabBarAndNavigateToTabScreen('Rewards', { instant: true }));
  return (
    <PageFace
      picture="rewards"
      title="You have no Active Rewards."
      text="Go to Rewards to get started."
      button={{ text: 'Go to Rewards', onPress: openRewards, testID: 'go_to_rewards_bttn' }}
    />
  );
}

/** The offers that the customer has activated for the register. */
export function ActiveRewardsScreen({ onMyCardsPress }: { onMyCardsPress: () => void }) {
  const offers = useAppSelector(state => state.redeemedRewards.activeRedeemedOffers);
  // Undefined until the customer has moved the carousel. The offer is kept and not its index,
  // since indexes shift when an offer leaves the list.
  const [shown, setShown] = useState<RedeemedOffer>();
  const { isHintShown, learn } = useCardHint();
  useEffect(() => captureSentryBreadcrumb('Active Rewards: display', APPLICATION_ACTION), []);
  // The hooks stand above this return, because React needs them called in the same order at each
  // render, with or without offers.
  if (offers.length === 0) {
    return (
      <ScrollView contentContainerStyle={styles.page}>
        <NoOffers />
      </ScrollView>
    );
  }
  function showCard() {
    // The list may have been replaced since the swipe, so the offer is found by its activation. If
    // none was chosen or it is gone, the last one counts, which is also where the carousel starts:
    // index 2 of three offers.
    const offer = offers.find(one => shown && isSameActivation(one, shown)) ?? offers.at(-1);
    if (offer) trackActiveOfferScanRewardAction(offer);
    learn();
    onMyCardsPress();
  }
  return (
    <View style={flex1}>
      <ScrollView contentContainerStyle={styles.page}>
        <ActiveOffers offers={offers} onShow={setShown} />
      </ScrollView>
      <PageFooter main={{ text: 'Scan Rewards Card', onPress: showCard, testID: 'scan_rewards_card_bttn' }}>
        {isHintShown && <Text style={styles.hint}>Tap to earn points on this visit too.</Text>}
      </PageFooter>
    </View>
  );
}

/**
 * `flexGrow` lets a short face fill the page, while longer content can still scroll.
 */
const styles = StyleSheet.create({
  page: { flexGrow: 1, paddingVertical: 16 },
  hint: { ...textStyles.small, textAlign: 'center' },
});
