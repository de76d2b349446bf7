/*
 * Lays out the extras and bonus offers page: member extras, the bonus offers grid, the entry to
 * age-restricted offers and, where it applies, a footer on fuel restrictions. The sections fetch
 * their own state, so the screen itself only decides on the footer and handles its two links. Each
 * link first navigates and then reports the tap.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { PageArea } from '#/common/faces/PageArea';
import { openAboutRewards, openRewardsTransactions } from '#/common/offers/pageEndLinks';
import { RewardFooterDisclaimer } from '#/common/offers/RewardFooterDisclaimer';
import { hasRestrictedOffers } from '#/common/offers/restrictedOffers';
import { FUEL_REWARD_RESTRICTIONS_MESSAGE } from '#/foundation/constants';
import type { ScreenProps } from '#/router/types';
import { trackComponentTap } from '#/state/analytics/interactions';
import { EventHeaderTags, REWARDS_LANDING } from '#/state/analytics/vocabulary';
import { useAppSelector } from '#/state/hooks';
import { useRewardsFace } from '../landing/useRewardsFace';
import { BonusOffersGrid } from './BonusOffersGrid';
import { MemberExtras } from './MemberExtras';
import { TobaccoLoyaltyAvailabilityTileView } from './TobaccoLoyaltyAvailabilityTile';

/**
 * Both footer links are reported as taps on the rewards landing screen and differ only in their
 * label.
 */
const trackLink = (component_label: string) =>
  trackComponentTap({ component_type: EventHeaderTags.LINK, component_label, firebaseScreen: REWARDS_LANDING });

/** What membership brings without spending a point. */
export function RewardsExtrasAndBonusOffersScreen({ navigation }: ScreenProps) {
  // Governs the whole footer: without restricted offers, the links to the transactions and to the
  // page about rewards are absent too, not just the message.
  const hasRestrictions = useAppSelector(hasRestrictedOffers);
  const showTransactions = () => {
    openRewardsTransactions(navigation);
    trackLink('rewards transactions');
  };
  const showAbout = () => {
    openAboutRewards(navigation);
    trackLink('about rewards');
  };
  return (
    <PageArea {...useRewardsFace()}>
      <ScrollView contentContainerStyle={styles.page}>
        <MemberExtras />
        <BonusOffersGrid />
        <TobaccoLoyaltyAvailabilityTileView />
        {hasRestrictions && (
          <RewardFooterDisclaimer
            disclaimerMessage={FUEL_REWARD_RESTRICTIONS_MESSAGE}
            onPressRewardsTransactions={showTransactions}
            onPressAboutReward={showAbout}
          />
        )}
      </ScrollView>
    </PageArea>
  );
}

/**
 * The gap spaces only the sections that draw something, so an absent footer leaves no hole.
 */
const styles = StyleSheet.create({ page: { gap: 28, paddingVertical: 24 } });
