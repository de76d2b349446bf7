import { useRef, useState } from 'react';
import { FailedFace } from '#/common/faces/FailedFace';
import { PageArea } from '#/common/faces/PageArea';
import { TabbedPages } from '#/common/headers/TabbedPages';
import { useBrightScreen } from '#/common/hooks/useBrightScreen';
import { useChange } from '#/common/hooks/useChange';
import { useReturn } from '#/common/hooks/useReturn';
import { useTimers } from '#/common/hooks/useTimers';
import { PayScreenNames, ScanTabSubScreens } from '#/foundation/constants';
import type { ScreenProps } from '#/router/types';
import { useNavigationEvent } from '#/router/useNavigationEvent';
import { getCheckoutDetailsAction } from '#/state/actions/pay/checkoutDetails';
import { getRewardCouponStatusAction } from '#/state/actions/rewards/rewards';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { isScannable, redeemedSingleUsedCoupons } from '#/state/reducers/rewards/redeemedOffers';
import { reloadRedeemedOffers } from '#/state/services/rewards/redeemedOffers';
import { ActiveRewardsScreen } from './active-rewards/ActiveRewards';
import { MyCardsScreen } from './my-cards/MyCards';
import { OrderSlipsScreen } from './order-slips/OrderSlips';

const { MY_CARDS_SCREEN, ACTIVE_REWARDS_SCREEN, ORDER_SLIPS_SCREEN } = ScanTabSubScreens;

/** After so long a register may be reading the page, so it isn't changed any more. */
const HELD_UP_MS = 2000;

/** All that is held up to a register: cards, activated offers and the slips of orders. */
export function PayScreen({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  const { details, failure, isLoading } = useAppSelector(state => state.checkout);
  const hasCard = useAppSelector(state => Boolean(state.home.rewardsCardNumber));
  const activeOffers = useAppSelector(state => state.redeemedRewards.activeRedeemedOffers);
  const scannable = activeOffers.filter(isScannable).length;
  const [shown, setShown] = useState<number>(MY_CARDS_SCREEN);
  const [isOnDisplay, setIsOnDisplay] = useState(false);
  const isSettled = useRef(false);
  const after = useTimers();

  /** What is most likely to be held up now. */
  function findPage() {
    if (navigation.getParam('initialRouteNameOverride') === PayScreenNames.MY_CARDS) return MY_CARDS_SCREEN;
    if (scannable > 0) return ACTIVE_REWARDS_SCREEN;
    return details?.orders.length ? ORDER_SLIPS_SCREEN : MY_CARDS_SCREEN;
  }

  useBrightScreen(isOnDisplay);
  // The page tells of a failure itself: a dialog would hide the card that is held up.
  const load = () => dispatch(getCheckoutDetailsAction({ isToldOnPage: true }));
  /** A register may have taken one since, and would refuse it now. */
  function checkCoupons() {
    const coupons = redeemedSingleUsedCoupons(activeOffers);
    if (coupons.length > 0) dispatch(getRewardCouponStatusAction(coupons));
  }
  useNavigationEvent(navigation, 'willFocus', load);
  useNavigationEvent(navigation, 'didFocus', () => {
    setIsOnDisplay(true);
    setShown(findPage());
    isSettled.current = false;
    after(HELD_UP_MS, () => {
      isSettled.current = true;
    });
    checkCoupons();
  });
  useNavigationEvent(navigation, 'didBlur', () => {
    setIsOnDisplay(false);
    reloadRedeemedOffers();
  });
  // Since then an order may have been collected, or paid with a gift card.
  useReturn(() => {
    if (!isOnDisplay) return;
    load();
    checkCoupons();
  });
  // The order slips may have come only now. But nobody is taken away from a page that they chose, or from a card that is held up.
  useChange(isLoading, isStillLoading => {
    if (!isStillLoading && !isSettled.current) setShown(findPage());
  });

  const choose = (index: number) => {
    isSettled.current = true;
    setShown(index);
  };

  const waitFor = (name: string) => (
    <PageArea
      isLoading={!failure}
      face={<FailedFace title={`We couldn’t load your ${name}`} error={failure} onRetry={load} />}
    />
  );
  return (
    <TabbedPages
      pages={[
        {
          label: 'My Cards',
          content:
            details || hasCard ? (
              <MyCardsScreen
                navigation={navigation}
                details={details}
                error={failure}
                onRetry={load}
                isOnDisplay={isOnDisplay}
              />
            ) : (
              waitFor('cards')
            ),
        },
        {
          label: 'Active Rewards',
          count: scannable,
          content: <ActiveRewardsScreen onMyCardsPress={() => choose(MY_CARDS_SCREEN)} />,
        },
        {
          label: 'Order Slips',
          content: details ? (
            <OrderSlipsScreen navigation={navigation} details={details} error={failure} onRetry={load} />
          ) : (
            waitFor('order slips')
          ),
        },
      ]}
      shown={shown}
      onChoose={choose}
    />
  );
}
