/*
 * Draws the rewards part of Home: the points card, then the strip of bonus offers, then a link to
 * the age-restricted offers. The store decides what is drawn, and the strip and the link hang on
 * separate selectors, so either can stand without the other. Taps leave in two ways: the card goes
 * through the navigation object of the screen, while an offer and the link dispatch actions.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { Counter } from '#/common/buttons/Counter';
import { useNavigationPress } from '#/common/hooks/debounce';
import { RewardScreenBonusOffersTile } from '#/common/offers/BonusOffersStrip';
import { Icon } from '#/common/pictures/Icon';
import { colors } from '#/foundation/colors';
import { font, Weights } from '#/foundation/fonts';
import { cardRadius, gap, sideMargin, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { to } from '#/router/actions';
import type { ScreenProps } from '#/router/types';
import type { Offer } from '#/state/actions/rewards/rewards';
import { offerDetailsActionSheetModalAction } from '#/state/actions/rewards/sheets';
import { toTobaccoRewards } from '#/state/actions/tobacco/ways';
import { trackLinkPress } from '#/state/analytics/interactions';
import { trackRewardsPointsLinkTapHomeRoot, trackRewardTileComponentTap } from '#/state/analytics/rewards';
import { trackViewTobaccoBonusOffersLinkTapHomeRoot } from '#/state/analytics/tobacco';
import { EventHeaderTags, HOME_SCREEN, REWARDS } from '#/state/analytics/vocabulary';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { getIsRewardsKnown } from '#/state/reducers/rewards/rewards';
import { PointsCard } from './PointsCard';

/** Leads adults to the offers of the age-restricted programme. */
function AgeRestrictedLink() {
  const dispatch = useAppDispatch();
  // Stays undefined while no store is selected for the tobacco programme. The link is drawn even
  // then, so toTobaccoRewards has to cope with a missing number.
  const storeNumber = useAppSelector(state => state.tobaccoLoyalty.selectedTobaccoLoyaltyStore?.storeNumber);
  // Decides the look but not whether the link works. With 0 the counter is gray and the arrow is
  // missing, yet a tap still opens the offers; with 3 the counter turns blue, its text dark, and
  // the arrow appears.
  const count = useAppSelector(state => state.rewards.availableTobaccoOffersAndExtrasCount);
  // Both events are sent before the dispatch that leads away from Home.
  const open = useNavigationPress(() => {
    trackLinkPress({
      component_label: 'view age restricted extras and bonus offers',
      firebaseScreen: HOME_SCREEN,
    });
    trackViewTobaccoBonusOffersLinkTapHomeRoot();
    dispatch(toTobaccoRewards(storeNumber));
  });
  return (
    <Pressable
      style={({ pressed }) => [styles.link, pressed && styles.pressed]}
      accessibilityRole="button"
      onPress={open}
    >
      <Text style={styles.linkText}>VIEW AGE RESTRICTED EXTRAS & BONUS OFFERS</Text>
      <Counter
        count={count}
        size={22}
        color={count > 0 ? colors.blizzardBlue : colors.mediumGray}
        textStyle={count > 0 && styles.count}
      />
      {count > 0 && <Icon name="next" size={20} color={colors.white} />}
    </Pressable>
  );
}

/** The customer's points and bonus offers; one of these is redeemed from here with two taps. */
export function BonusRewardsHomeTile({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  // While the rewards aren't known, the strip is left out altogether; the points card above it is
  // drawn regardless.
  const isKnown = useAppSelector(getIsRewardsKnown);
  const isForAdults = useAppSelector(state => state.tobaccoLoyalty.isTobaccoOffersAccessible);

  // Handed over bare, because PointsCard wraps it in useNavigationPress itself. The two events go
  // out before the navigation, as in the link above.
  const openRewards = () => {
    trackRewardTileComponentTap({
      app_screen_view: HOME_SCREEN,
      component_type: EventHeaderTags.HOME_TILE,
      component_label: REWARDS,
    });
    trackRewardsPointsLinkTapHomeRoot();
    navigation.navigate(to('Rewards'));
  };
  const openOffer = (offer: Offer) =>
    dispatch(offerDetailsActionSheetModalAction({ offer, quickRedemptionEnabled: true }));

  return (
    <View style={styles.tile}>
      <View style={styles.card}>
        <PointsCard onPress={openRewards} />
      </View>
      {isKnown && <RewardScreenBonusOffersTile onTilePress={openOffer} />}
      {isForAdults && <AgeRestrictedLink />}
    </View>
  );
}

/**
 * The tile sets no side margin. The card and the link bring their own, which leaves the strip the
 * full width; a margin on the tile would narrow the strip as well and indent the other two twice.
 */
const styles = StyleSheet.create({
  tile: { gap: sideMargin },
  card: { marginHorizontal: sideMargin },
  link: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    marginHorizontal: sideMargin,
    paddingHorizontal: gap,
    borderRadius: cardRadius,
    backgroundColor: colors.easternBlue,
  },
  pressed: { opacity: 0.8 },
  linkText: { ...textStyles.caption, ...font(Weights.Bold), flex: 1, color: colors.white },
  count: { color: colors.heavyMetal },
});
