import { useEffect, useEffectEvent } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { FailedFace } from '#/common/faces/FailedFace';
import { PageArea } from '#/common/faces/PageArea';
import { PageFace } from '#/common/faces/PageFace';
import { openAboutRewards, openRewardsTransactions } from '#/common/offers/pageEndLinks';
import { RewardFooterDisclaimer } from '#/common/offers/RewardFooterDisclaimer';
import { isRewardsFuelBurnEnabled, isTobaccoLoyaltyNamed } from '#/foundation/commonUtils';
import { FUEL_REWARD_RESTRICTIONS_MESSAGE } from '#/foundation/constants';
import type { ScreenProps } from '#/router/types';
import type { BonusOffer } from '#/state/actions/rewards/rewards';
import { tobaccoOfferDetailsActionSheetModalAction } from '#/state/actions/tobacco/sheets';
import { getTobaccoRewardsAction } from '#/state/actions/tobacco/tobacco';
import * as events from '#/state/analytics/tobacco';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { getRedeemedTobaccoLoyaltyOffer } from '#/state/reducers/tobacco/redeemedOffer';
import { SelectedTobaccoRewardStoreAddressTileView } from './SelectedStore';
import { TobaccoExtras } from './TobaccoExtras';
import { TobaccoOffers } from './TobaccoOffers';
import { UnlockMore } from './UnlockMore';
import { useAgeProof } from './useAgeProof';
import { type TobaccoOfferSplit, useProofReward, useTobaccoOffers } from './useTobaccoOffers';

function useStoreEvents({ tobaccoOffers, available, locked, canProveAge }: TobaccoOfferSplit) {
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

const toStoreList = {
  routeName: 'TobaccoRewardStoresList',
  key: 'TobaccoRewardStoresList-change',
  params: { isOverOffers: true },
} as const;

/** What one store has for this customer. */
export function StoreOffers({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  const { selectedTobaccoLoyaltyStore: store, error } = useAppSelector(state => state.tobaccoLoyalty);
  const activeOffers = useAppSelector(state => state.redeemedRewards.activeRedeemedOffers);
  const preferences = useAppSelector(state => state.session.preferences);
  const reward = useProofReward();
  const proveAge = useAgeProof();
  const offers = useTobaccoOffers();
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
  const chooseStore = () => navigation.navigate(toStoreList);
  function changeStore() {
    events.trackWhenUserTapChnagesStoreTop(place);
    events.trackWhenUserTapChangeStoreTopLink();
    chooseStore();
  }
  function chooseFirstStore() {
    events.trackWhenUserTapChnagesStoreNoBonusOffer(place);
    chooseStore();
  }

  if (!store) {
    return (
      <PageFace
        picture="store"
        title="Which store is yours?"
        text="Each store has its own offers for adults."
        button={{ text: 'Select a Store', onPress: chooseFirstStore, testID: 'change_tobacco_reward_store_bttn' }}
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
              onPressRewardsTransactions={() => openRewardsTransactions(navigation)}
              onPressAboutReward={() => openAboutRewards(navigation)}
            />
          )}
        </ScrollView>
      </PageArea>
    </>
  );
}

const styles = StyleSheet.create({ page: { gap: 28, paddingVertical: 24 } });
