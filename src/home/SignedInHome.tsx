import { useEffect } from 'react';
import { Image, type ImageSourcePropType, Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { colors } from '../foundation/colors';
import { cardRadius, gap, sideMargin, textStyles } from '../foundation/scale';
import { Text } from '../foundation/Text';
import fuel from '../images/onboarding/fuel.png';
import order from '../images/onboarding/order.png';
import pickup from '../images/onboarding/pickup.png';
import type { Destination, Navigation } from '../router/types';
import { openRewardsUnavailableModalAction } from '../state/actions/rewards';
import { setAppDidLoadFlagAction } from '../state/actions/session';
import { trackRewardsPointsLinkTapHomeRoot, trackRewardTileComponentTap } from '../state/analytics/rewards';
import { EventHeaderTags, HOME_SCREEN, REWARDS } from '../state/analytics/vocabulary';
import { useAppDispatch, useAppSelector } from '../state/hooks';
import { getIsRewardsAvailable } from '../state/reducers/rewards';
import { CustomerGreetingTile } from './CustomerGreetingTile';
import { offersText, PointsCard, pointsText } from './PointsCard';
import { useForcedUpgrade } from './useForcedUpgrade';
import { useHomeAnalytics } from './useHomeAnalytics';

type Way = { picture: ImageSourcePropType; title: string; text: string; to: Destination };

const ways: readonly Way[] = [
  {
    picture: order,
    title: 'Order',
    text: 'Food and drinks to go',
    to: { routeName: 'DeliveryOption', key: 'DeliveryOption', params: { slideUp: true } },
  },
  { picture: fuel, title: 'Fuel', text: 'Pay without leaving your seat', to: { routeName: 'Fuel' } },
  { picture: pickup, title: 'Scan', text: 'Your card for the register', to: { routeName: 'Scan' } },
];

const WayTile = ({ picture, title, text, onPress }: Way & { onPress: () => void }) => (
  <Pressable
    style={({ pressed }) => [styles.tile, pressed && styles.pressed]}
    accessibilityRole="button"
    onPress={onPress}
  >
    <Image source={picture} style={styles.picture} aria-hidden />
    <View style={styles.words}>
      <Text style={styles.title}>{title}</Text>
      <Text style={styles.text}>{text}</Text>
    </View>
  </Pressable>
);

/** Home for a signed-in customer. */
export function SignedInHome({ navigation }: { navigation: Navigation }) {
  const dispatch = useAppDispatch();
  useEffect(() => {
    dispatch(setAppDidLoadFlagAction());
  }, [dispatch]);
  useForcedUpgrade();
  useHomeAnalytics();

  const points = useAppSelector(pointsText);
  const offers = useAppSelector(offersText);
  const isRewardsAvailable = useAppSelector(getIsRewardsAvailable);
  const openRewards = () => {
    trackRewardTileComponentTap({
      app_screen_view: HOME_SCREEN,
      component_type: EventHeaderTags.HOME_TILE,
      component_label: REWARDS,
    });
    trackRewardsPointsLinkTapHomeRoot();
    if (isRewardsAvailable) navigation.navigate({ routeName: 'Rewards' });
    else dispatch(openRewardsUnavailableModalAction());
  };

  return (
    <ScrollView contentContainerStyle={styles.content}>
      <CustomerGreetingTile />
      <PointsCard points={points} offers={offers} onPress={openRewards} />
      {ways.map(way => (
        <WayTile key={way.title} {...way} onPress={() => navigation.navigate(way.to)} />
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  content: { padding: sideMargin, gap },
  tile: {
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: cardRadius,
    overflow: 'hidden',
    backgroundColor: colors.white,
  },
  pressed: { backgroundColor: colors.whiteRock },
  picture: { width: 108, height: 108 },
  words: { flex: 1, paddingHorizontal: 18 },
  title: textStyles.title,
  text: { ...textStyles.small, marginTop: 2 },
});
