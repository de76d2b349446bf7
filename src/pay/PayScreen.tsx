import { type ReactNode, useRef, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { FailedFace } from '#/common/faces/FailedFace';
import { PageArea } from '#/common/faces/PageArea';
import { useChange } from '#/common/hooks/useChange';
import { restoreDeviceBrightness, setMaxDeviceBrightness } from '#/foundation/brightnessUtils';
import { PayScreenNames, ScanTabSubScreens } from '#/foundation/constants';
import { flex1 } from '#/foundation/layout';
import { hasNativeDriver } from '#/platform/animation';
import { Layer } from '#/router/Layer';
import type { ScreenProps } from '#/router/types';
import { useNavigationEvent } from '#/router/useNavigationEvent';
import { getCheckoutDetailsAction } from '#/state/actions/pay/checkoutDetails';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { reloadRedeemedOffers } from '#/state/services/rewards/redeemedOffers';
import { ActiveRewardsScreen } from './active-rewards/ActiveRewards';
import { MyCardsScreen } from './my-cards/MyCards';
import { OrderSlipsScreen } from './order-slips/OrderSlips';
import { PageTabs } from './PageTabs';

const { MY_CARDS_SCREEN, ACTIVE_REWARDS_SCREEN, ORDER_SLIPS_SCREEN } = ScanTabSubScreens;

/** A page comes from the side on which its tab stands. */
const SLIDE = 48;
const SLIDE_MS = 180;

type Page = { index: number; shown: number; children: ReactNode };

/** Stays mounted behind the others, so that everything is found where it was left. */
const PayPage = ({ index, shown, children }: Page) => (
  <Layer isInUse={index === shown} isSeen={index === shown}>
    {children}
  </Layer>
);

/** All that is held up to a register: cards, activated offers and the slips of orders. */
export function PayScreen({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  const { details, failure, isLoading } = useAppSelector(state => state.checkout);
  const activeOffers = useAppSelector(state => state.redeemedRewards.activeRedeemedOffers.length);
  const [shown, setShown] = useState<number>(MY_CARDS_SCREEN);
  const [isOnDisplay, setIsOnDisplay] = useState(false);
  const hasChosen = useRef(false);
  const slide = useRef(new Animated.Value(0)).current;

  /** What is most likely to be held up now. */
  function findPage() {
    if (navigation.getParam('initialRouteNameOverride') === PayScreenNames.MY_CARDS) return MY_CARDS_SCREEN;
    if (activeOffers > 0) return ACTIVE_REWARDS_SCREEN;
    return details?.orders.length ? ORDER_SLIPS_SCREEN : MY_CARDS_SCREEN;
  }

  const load = () => dispatch(getCheckoutDetailsAction());
  useNavigationEvent(navigation, 'willFocus', load);
  useNavigationEvent(navigation, 'didFocus', () => {
    setMaxDeviceBrightness();
    setIsOnDisplay(true);
    hasChosen.current = false;
    setShown(findPage());
  });
  useNavigationEvent(navigation, 'didBlur', () => {
    restoreDeviceBrightness();
    setIsOnDisplay(false);
    reloadRedeemedOffers();
  });
  // The slips may have come only now. Nobody is taken away from a page of their own choice.
  useChange(isLoading, isStillLoading => {
    if (!isStillLoading && !hasChosen.current) setShown(findPage());
  });

  const choose = (index: number) => {
    hasChosen.current = true;
    slide.setValue(Math.sign(index - shown) * SLIDE);
    setShown(index);
    Animated.timing(slide, { toValue: 0, duration: SLIDE_MS, useNativeDriver: hasNativeDriver }).start();
  };

  const needsDetails = (content: (known: NonNullable<typeof details>) => ReactNode) => (
    <PageArea
      isLoading={!details && !failure}
      face={!details && <FailedFace title="We couldn’t load your cards" error={failure} onRetry={load} />}
    >
      {details && content(details)}
    </PageArea>
  );
  return (
    <View style={styles.screen}>
      <PageTabs
        tabs={[{ label: 'My Cards' }, { label: 'Active Rewards', count: activeOffers }, { label: 'Order Slips' }]}
        active={shown}
        onPress={choose}
      />
      <Animated.View style={[flex1, { transform: [{ translateX: slide }] }]}>
        <PayPage index={MY_CARDS_SCREEN} shown={shown}>
          {needsDetails(known => (
            <MyCardsScreen navigation={navigation} details={known} isOnDisplay={isOnDisplay} />
          ))}
        </PayPage>
        <PayPage index={ACTIVE_REWARDS_SCREEN} shown={shown}>
          <ActiveRewardsScreen onMyCardsPress={() => choose(MY_CARDS_SCREEN)} />
        </PayPage>
        <PayPage index={ORDER_SLIPS_SCREEN} shown={shown}>
          {needsDetails(known => (
            <OrderSlipsScreen navigation={navigation} details={known} />
          ))}
        </PayPage>
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, overflow: 'hidden' } });
