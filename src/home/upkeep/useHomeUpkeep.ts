/*
 * Keeps the signed-in customer's Home current by dispatching loads at the right moments. A first
 * round goes out on mounting, with the ads for Home two seconds behind it. After that, coming back
 * to Home, coming back to the app, a shrinking list of orders and a change in the availability of
 * rewards each start their own part. The handlers read the store when they run, so they act on the
 * state of that moment and not on that of the last drawing.
 */
import { useEffect, useEffectEvent } from 'react';
import { useStore } from 'react-redux';
import { useChange } from '#/common/hooks/useChange';
import { useIsInFront } from '#/common/hooks/useIsInFront';
import { useReturn } from '#/common/hooks/useReturn';
import { useTimers } from '#/common/hooks/useTimers';
import { getCombineOrder, getUserIp, getVerifyOrderStoreDetailsOrder } from '#/foundation/commonUtils';
import { DelayValue, LONG_AWAY_MS, RetailMediaAdPlacementSpot } from '#/foundation/constants';
import type { Navigation } from '#/router/types';
import {
  getDeviceIdAction,
  getDeviceInfoSettingsAction,
  syncDeviceDataAction,
} from '#/state/actions/app/deviceSettings';
import {
  type CompletedOrder,
  loadCustomerHomeAction,
  loadRecentAndFavoriteMenuItemsAction,
  type PendingOrder,
  trackSurveyAction,
  verifyOrderStoreLocationAction,
} from '#/state/actions/home/customerHome';
import { getAdsBlockAction, getHomeRetailMediaAdsAction } from '#/state/actions/menu/retailMedia';
import { getRewardsPointsExpirationAction } from '#/state/actions/rewards/pointsExpiration';
import {
  openRewardsUnavailableModalAction,
  reloadRewards,
  verifyRewardCouponStatusAction,
} from '#/state/actions/rewards/rewards';
import { linkSocialAction } from '#/state/actions/session/login';
import { setAppDidLoadFlagAction } from '#/state/actions/session/session';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import type { RootState } from '#/state/storeRef';

/** What has to be done once for every start. */
function startUpkeep({ session, deviceSettings, home }: RootState) {
  const orders = getCombineOrder<PendingOrder | CompletedOrder>(home.pendingOrders, home.completedOrders);
  // Without location services there is no order to verify, and so no request for its store.
  const due = deviceSettings.isLocationServicesEnabled ? getVerifyOrderStoreDetailsOrder(orders) : undefined;
  // The whole list is built from one snapshot. Setting the load flag first therefore doesn't
  // cancel the coupon check behind it, though both depend on the flag being unset.
  return [
    getAdsBlockAction(RetailMediaAdPlacementSpot.HOME_AD_BLOCK),
    ...(session.didAppLoad ? [] : [setAppDidLoadFlagAction()]),
    ...(!session.didAppLoad && session.isRewardsAvailable ? [verifyRewardCouponStatusAction()] : []),
    ...(session.isRewardsAvailable ? [getRewardsPointsExpirationAction(false, false)] : []),
    ...(getUserIp() ? [] : [getDeviceInfoSettingsAction()]),
    ...(deviceSettings.shouldSyncDeviceData ? [syncDeviceDataAction()] : []),
    ...(due?.storeNumber ? [verifyOrderStoreLocationAction(due.storeNumber)] : []),
    ...(session.socialToken ? [linkSocialAction(session.socialToken)] : []),
    ...(session.credentials.deviceId ? [] : [getDeviceIdAction()]),
  ];
}

/**
 * Being a plain number, the count redraws the hook's component when it changes, and not whenever
 * the lists are replaced.
 */
const countOrders = ({ home }: RootState) =>
  getCombineOrder<PendingOrder | CompletedOrder>(home.pendingOrders, home.completedOrders).length;

/** Keeps what Home shows up to date. */
export function useHomeUpkeep(navigation: Navigation) {
  const dispatch = useAppDispatch();
  const { getState } = useStore<RootState>();
  const after = useTimers();
  const isInFront = useIsInFront(navigation);

  useEffect(() => {
    for (const action of startUpkeep(getState())) dispatch(action);
    after(DelayValue.TWO_SECOND, () => dispatch(getHomeRetailMediaAdsAction()));
  }, [after, dispatch, getState]);

  /**
   * Loads again what has failed, so that a bad start doesn't last until the next one. Home is loaded in any case while it lists
   * an order, which may have been collected since.
   */
  const loadAnew = useEffectEvent((isHomeOld = countOrders(getState()) > 0) => {
    const { home, rewards, session } = getState();
    // A failed load and a pending donation question are each reason enough, even with no order
    // listed.
    if (isHomeOld || home.hasError || home.shouldShowDonationPrompt) dispatch(loadCustomerHomeAction());
    if (home.hasItemsError) dispatch(loadRecentAndFavoriteMenuItemsAction());
    // Failed rewards are asked for again just while they are available; otherwise the request
    // would go out on every return during an outage.
    if (rewards.error !== null && session.isRewardsAvailable) dispatch(reloadRewards);
  });
  /** Whoever opens the app is after something else, so a survey waits until they come back to Home. */
  const askForOpinion = () => {
    const { hasError, viewHomeScreenSurveyFormId: form, altCustomerId } = getState().home;
    if (!hasError && form && altCustomerId) dispatch(trackSurveyAction(form, altCustomerId));
  };
  // The question about the survey reads Home as it stood before the return, so it comes ahead of
  // the reload, which may change the error and the form.
  useChange(isInFront, isNowInFront => {
    if (!isNowInFront) return;
    askForOpinion();
    loadAnew();
  });

  // Coming back to the app loads Home even without an order, provided that Home is in front. The
  // ads depend on the time away alone, so they are renewed behind another screen too.
  useReturn(awayMs => {
    if (isInFront) loadAnew(true);
    if (awayMs < LONG_AWAY_MS) return;
    dispatch(getAdsBlockAction(RetailMediaAdPlacementSpot.HOME_AD_BLOCK));
    dispatch(getHomeRetailMediaAdsAction());
  });

  /** Whatever is collected brings points, and what is cancelled gives them back. */
  const orderCount = useAppSelector(countOrders);
  // Three orders becoming two reloads the rewards; two becoming three doesn't, as a new order has
  // brought nothing yet.
  useChange(orderCount, (now, before) => {
    const { authorized, isRewardsAvailable: canAsk } = getState().session;
    if (now < before && authorized && canAsk) dispatch(reloadRewards);
  });

  const isRewardsAvailable = useAppSelector(state => state.session.isRewardsAvailable);
  useChange(isRewardsAvailable, () =>
    after(DelayValue.QUARTER_SECOND, () => {
      // Read again after the quarter second, so that rewards which have come back by then, or a
      // phone that is offline, don't bring up the message.
      const { network, session } = getState();
      if (network.isOnline && !session.isRewardsAvailable) dispatch(openRewardsUnavailableModalAction());
    }),
  );
}
