import { useEffect, useEffectEvent, useMemo } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { BackButton } from '#/common/buttons/BackButton';
import { FailedFace } from '#/common/faces/FailedFace';
import { PageArea } from '#/common/faces/PageArea';
import { PageFace } from '#/common/faces/PageFace';
import { useChange } from '#/common/hooks/useChange';
import { useScreenBack } from '#/common/hooks/useScreenBack';
import { RewardFooterDisclaimer } from '#/common/offers/RewardFooterDisclaimer';
import { colors } from '#/foundation/colors';
import {
  getAgeVerifiedTobaccoOfferEnableText,
  isRewardsFuelBurnEnabled,
  isTobaccoLoyaltyAgeVerifyOfferEnable,
  isTobaccoLoyaltyNamed,
} from '#/foundation/commonUtils';
import { FUEL_REWARD_RESTRICTIONS_MESSAGE, LandingScreenLinks } from '#/foundation/constants';
import { textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import type { Navigation, ScreenOptions, ScreenProps } from '#/router/types';
import { getCustomerAccountAction } from '#/state/actions/account/customerAccount';
import type { BonusOffer } from '#/state/actions/rewards/rewards';
import { tobaccoOfferDetailsActionSheetModalAction } from '#/state/actions/tobacco/sheets';
import { getTobaccoRewardsAction } from '#/state/actions/tobacco/tobacco';
import * as events from '#/state/analytics/tobacco';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { isAgeVerified as findIsAgeVerified } from '#/state/reducers/account/customer';
import { getAvailableTobaccoOffer, getLockedTobaccoOffer } from '#/state/reducers/rewards/ageRestrictedOffers';
import { getRedeemedTobaccoLoyaltyOffer } from '#/state/reducers/tobacco/redeemedOffer';
import { AdultsOnly } from './AdultsOnly';
import { SelectedTobaccoRewardStoreAddressTileView } from './SelectedStore';
import { TobaccoExtras } from './TobaccoExtras';
import { TobaccoOffers } from './TobaccoOffers';
import { UnlockMore } from './UnlockMore';
import { useAgeProof } from './useAgeProof';

/** What the chain gives for a proof of age, if anything. */
function useProofReward() {
  const preferences = useAppSelector(state => state.session.preferences);
  return isTobaccoLoyaltyAgeVerifyOfferEnable(preferences)
    ? getAgeVerifiedTobaccoOfferEnableText(preferences) || undefined
    : undefined;
}

/** The offers as this customer may see them. */
function useOffers() {
  const { tobaccoOffers, isUserAgeSelfVerified } = useAppSelector(state => state.tobaccoLoyalty);
  const isAgeVerified = useAppSelector(findIsAgeVerified);
  const isAgeAsked = useAppSelector(state => state.customer.verificationCategory === null);
  const split = useMemo(
    () => ({
      available: getAvailableTobaccoOffer(tobaccoOffers, isUserAgeSelfVerified, isAgeVerified),
      locked: getLockedTobaccoOffer(tobaccoOffers, isUserAgeSelfVerified, isAgeVerified),
    }),
    [tobaccoOffers, isUserAgeSelfVerified, isAgeVerified],
  );
  const isUnproved = !isAgeAsked && !isAgeVerified;
  return { ...split, tobaccoOffers, isUnproved, canProveAge: isUserAgeSelfVerified && isUnproved };
}

type Offers = ReturnType<typeof useOffers>;

function useStoreEvents({ tobaccoOffers, available, locked, canProveAge }: Offers) {
  const store = useAppSelector(state => state.tobaccoLoyalty.selectedTobaccoLoyaltyStore);
  const { city, state } = store?.address ?? {};
  const place = { storeNumber: store?.storeNumber, storeLocation: [city, state].filter(Boolean).join(' / ') };
  const trackOffers = useEffectEvent((shown: readonly BonusOffer[]) => {
    events.trackWhenUserViewTobaccoRewards({
      ...place,
      campaignId: shown.map(({ campaignId }) => campaignId ?? '').join(','),
    });
    events.trackTobaccoBonusOffersView({
      eaivBonusOfferEnabled: canProveAge,
      lockedOffercount: locked.length,
      availableofferCount: available.length,
    });
  });
  useEffect(() => {
    if (tobaccoOffers) trackOffers(tobaccoOffers);
  }, [tobaccoOffers]);
  return place;
}

const toStoreList = { routeName: 'TobaccoRewardStoresList', key: 'TobaccoRewardStoresList-change' } as const;

function StoreOffers({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  const { selectedTobaccoLoyaltyStore: store, error } = useAppSelector(state => state.tobaccoLoyalty);
  const activeOffers = useAppSelector(state => state.redeemedRewards.activeRedeemedOffers);
  const preferences = useAppSelector(state => state.session.preferences);
  const reward = useProofReward();
  const proveAge = useAgeProof();
  const offers = useOffers();
  const place = useStoreEvents(offers);
  const { tobaccoOffers, canProveAge } = offers;
  const storeNumber = store?.storeNumber;

  const load = useEffectEvent(() => void (storeNumber && dispatch(getTobaccoRewardsAction(storeNumber))));
  const { addListener } = navigation;
  // Also when a silent look at the phone's place has found another store.
  useEffect(() => {
    if (storeNumber) load();
    return addListener('didFocus', () => load()).remove;
  }, [storeNumber, addListener]);

  function open(offer: BonusOffer) {
    events.trackWhenUserTapTobaccoBonusOffer({
      rewardName: offer.title ?? undefined,
      isEaivRequired: offer.eaivRequired ?? false,
    });
    const activated = getRedeemedTobaccoLoyaltyOffer(offer, activeOffers);
    if (!storeNumber) return;
    if (activated) return dispatch(tobaccoOfferDetailsActionSheetModalAction({ offer: activated, storeNumber }));
    if (canProveAge && offer.eaivRequired) return proveAge();
    events.trackTobaccoDetailsScreenView(offer, store);
    dispatch(tobaccoOfferDetailsActionSheetModalAction({ offer, storeNumber }));
  }
  function verify() {
    events.trackWhenUserTapTobaccoAgeVerify(place);
    events.trackWhenUserTapEAIVAgeVerify({ isAgeVerify: reward });
    proveAge();
  }
  function changeStore() {
    events.trackWhenUserTapChnagesStoreTop(place);
    events.trackWhenUserTapChangeStoreTopLink();
    navigation.navigate(toStoreList);
  }

  if (!store) {
    return (
      <PageFace
        picture="store"
        title="Which store is yours?"
        text="Each store has its own offers for adults."
        button={{ text: 'Select a Store', onPress: changeStore, testID: 'change_tobacco_reward_store_bttn' }}
      />
    );
  }
  const hasFailed = !tobaccoOffers && error !== null;
  return (
    <>
      <SelectedTobaccoRewardStoreAddressTileView store={store} onChange={changeStore} />
      <PageArea
        isLoading={!tobaccoOffers && !hasFailed}
        face={hasFailed && <FailedFace title="We couldn’t load the offers" error={error} onRetry={load} />}
      >
        <ScrollView contentContainerStyle={styles.page}>
          {canProveAge && <UnlockMore reward={reward} onVerify={verify} />}
          <TobaccoExtras />
          <TobaccoOffers {...offers} reward={reward} onPress={open} onVerify={verify} />
          {(isRewardsFuelBurnEnabled(preferences) || isTobaccoLoyaltyNamed(preferences)) && (
            <RewardFooterDisclaimer
              disclaimerMessage={FUEL_REWARD_RESTRICTIONS_MESSAGE}
              onPressRewardsTransactions={() =>
                navigation.navigate({ routeName: 'RewardsTransactions', key: 'RewardsTransactions' })
              }
              onPressAboutReward={() => {
                const url = LandingScreenLinks.ABOUT_REWARDS_LINK;
                const params = { url, shouldShowBackButton: true, shouldHideCloseButton: true, slideUp: true };
                navigation.navigate({ routeName: 'WebView', key: `WebView-${url}`, params });
              }}
            />
          )}
        </ScrollView>
      </PageArea>
    </>
  );
}

/** The offers that others don't see, at a store that takes part. */
export function TobaccoRewardsStoreScreen({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  const isRewardsAvailable = useAppSelector(state => state.session.isRewardsAvailable);
  const leave = () => navigation.popToTop();
  useScreenBack(navigation, leave);
  useChange(isRewardsAvailable, isAvailable => !isAvailable && leave());
  // The age may have been proved elsewhere.
  useEffect(() => void dispatch(getCustomerAccountAction()), [dispatch]);
  return (
    <View style={styles.screen}>
      <View style={styles.head}>
        <Text style={styles.title} accessibilityRole="header">
          {'Age Restricted\nExtras & Bonus Offers'}
        </Text>
      </View>
      <AdultsOnly>
        <StoreOffers navigation={navigation} />
      </AdultsOnly>
    </View>
  );
}

/** The list of stores that led here is done with. */
TobaccoRewardsStoreScreen.navigationOptions = ({ navigation }: { navigation: Navigation }): ScreenOptions => ({
  title: 'RUVO REWARDS',
  headerLeft: <BackButton onPress={() => navigation.popToTop()} />,
});

const styles = StyleSheet.create({
  screen: { flex: 1 },
  head: { paddingTop: 12, backgroundColor: colors.white },
  title: { ...textStyles.title, textAlign: 'center' },
  page: { gap: 28, paddingVertical: 24 },
});
