import { useCallback, useEffect, useEffectEvent } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { FailedFace } from '#/common/faces/FailedFace';
import { PageArea } from '#/common/faces/PageArea';
import { useChange } from '#/common/hooks/useChange';
import { useIsInFront } from '#/common/hooks/useIsInFront';
import { openAboutRewards, openRewardsTransactions } from '#/common/offers/pageEndLinks';
import { RewardFooterDisclaimer } from '#/common/offers/RewardFooterDisclaimer';
import { hasRestrictedStoreOffers } from '#/common/offers/restrictedOffers';
import { FUEL_REWARD_RESTRICTIONS_MESSAGE, RuvoAppState } from '#/foundation/constants';
import type { ScreenProps } from '#/router/types';
import type { BonusOffer } from '#/state/actions/rewards/rewards';
import { tobaccoOfferDetailsActionSheetModalAction } from '#/state/actions/tobacco/sheets';
import { getTobaccoRewardsAction } from '#/state/actions/tobacco/tobacco';
import type { TobaccoRewardStore } from '#/state/actions/tobacco/tobaccoStore';
import * as events from '#/state/analytics/tobacco';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { getRedeemedTobaccoLoyaltyOffer } from '#/state/reducers/tobacco/redeemedOffer';
import { TobaccoExtras } from './TobaccoExtras';
import { TobaccoOffers } from './TobaccoOffers';
import { UnlockMore } from './UnlockMore';
import { useAgeProof } from './useAgeProof';
import { type TobaccoOfferSplit, useProofReward, useTobaccoOffers } from './useTobaccoOffers';

/** As analytics name it. */
export function describeStore(store?: TobaccoRewardStore) {
  const { city, state } = store?.address ?? {};
  return { storeNumber: store?.storeNumber, storeLocation: [city, state].filter(Boolean).join(' / ') };
}

function useViewEvents(store: TobaccoRewardStore, offers: TobaccoOfferSplit) {
  const { tobaccoOffers, available, locked, canProveAge } = offers;
  const trackOffers = useEffectEvent((shown: readonly BonusOffer[]) => {
    events.trackWhenUserViewTobaccoRewards({
      ...describeStore(store),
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
}

/** What one store has for this customer. */
export function StoreOffers({ store, navigation }: ScreenProps & { store: TobaccoRewardStore }) {
  const dispatch = useAppDispatch();
  const error = useAppSelector(state => state.tobaccoLoyalty.error);
  const activeOffers = useAppSelector(state => state.redeemedRewards.activeRedeemedOffers);
  const hasFooter = useAppSelector(hasRestrictedStoreOffers);
  const reward = useProofReward();
  const proveAge = useAgeProof();
  const offers = useTobaccoOffers();
  useViewEvents(store, offers);
  const { tobaccoOffers, canProveAge } = offers;
  const { storeNumber } = store;

  const load = useCallback(() => void dispatch(getTobaccoRewardsAction(storeNumber)), [dispatch, storeNumber]);
  const isInFront = useIsInFront(navigation);
  // Also when a silent look at the phone's place has found another store.
  useEffect(() => {
    if (isInFront) load();
  }, [load, isInFront]);

  const appState = useAppSelector(state => state.session.ruvoAppState);
  useChange(appState, now => now === RuvoAppState.ACTIVE && navigation.isFocused() && load());

  function open(offer: BonusOffer) {
    events.trackWhenUserTapTobaccoBonusOffer({
      rewardName: offer.title ?? undefined,
      isEaivRequired: offer.eaivRequired ?? false,
    });
    const activated = getRedeemedTobaccoLoyaltyOffer(offer, activeOffers);
    if (activated) return dispatch(tobaccoOfferDetailsActionSheetModalAction({ offer: activated, storeNumber }));
    if (canProveAge && offer.eaivRequired) return proveAge();
    events.trackTobaccoDetailsScreenView(offer, store);
    dispatch(tobaccoOfferDetailsActionSheetModalAction({ offer, storeNumber }));
  }
  function verify() {
    events.trackWhenUserTapTobaccoAgeVerify(describeStore(store));
    events.trackWhenUserTapEAIVAgeVerify({ isAgeVerify: reward });
    proveAge();
  }

  const hasFailed = !tobaccoOffers && error !== null;
  return (
    <PageArea
      isLoading={!tobaccoOffers && !hasFailed}
      face={hasFailed && <FailedFace title="We couldn’t load the offers" error={error} onRetry={load} />}
    >
      <ScrollView contentContainerStyle={styles.page}>
        {canProveAge && <UnlockMore reward={reward} onVerify={verify} />}
        <TobaccoExtras />
        <TobaccoOffers {...offers} reward={reward} onPress={open} onVerify={verify} />
        {hasFooter && (
          <RewardFooterDisclaimer
            disclaimerMessage={FUEL_REWARD_RESTRICTIONS_MESSAGE}
            onPressRewardsTransactions={() => openRewardsTransactions(navigation)}
            onPressAboutReward={() => openAboutRewards(navigation)}
          />
        )}
      </ScrollView>
    </PageArea>
  );
}

const styles = StyleSheet.create({ page: { gap: 28, paddingVertical: 24 } });
