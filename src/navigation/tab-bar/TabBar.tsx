import { useContext, useEffect, useRef } from 'react';
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { connect } from 'react-redux';
import { HiddenWhenKeyboardOpen } from '#/common/fields/HiddenWhenKeyboardOpen';
import { useChange } from '#/common/hooks/useChange';
import { colors } from '#/foundation/colors';
import { TABS_INDEX } from '#/foundation/constants';
import { captureException, captureSentryBreadcrumb } from '#/foundation/crashReport';
import { footerShadow } from '#/foundation/layout';
import { phone } from '#/platform/phone';
import type { Tab, TabBarProps } from '#/router/tabBar';
import { setSelectedTabAction, setTabBarHeightAction } from '#/state/actions/app/tabBar';
import { clearOrderHomeAction } from '#/state/actions/bag/order';
import { orderStart } from '#/state/actions/bag/ways';
import { openRewardsUnavailableModalAction, verifyRewardCouponStatusAction } from '#/state/actions/rewards/rewards';
import { getIsRewardsAvailable } from '#/state/reducers/rewards/rewards';
import type { RootState } from '#/state/storeRef';
import { TabButton } from './TabButton';
import { trackTabPress } from './trackTabPress';

const mapState = (state: Pick<RootState, 'session' | 'redeemedRewards'>) => ({
  authorized: state.session.authorized,
  isRewardsAvailable: getIsRewardsAvailable(state),
  isOfflineRewardSyncActive: state.redeemedRewards.isLoading,
});

const mapDispatch = {
  setTabBarHeight: setTabBarHeightAction,
  setSelectedTab: setSelectedTabAction,
  clearOrderHome: clearOrderHomeAction,
  verifyRewardCouponStatus: verifyRewardCouponStatusAction,
  openRewardsUnavailableModal: () => openRewardsUnavailableModalAction(),
};

type Props = TabBarProps & ReturnType<typeof mapState> & typeof mapDispatch;

const { HOME_TAB, FUEL_TAB, ORDER_TAB, PAY_TAB } = TABS_INDEX;

/** Publishes the shown tab, and what follows from leaving one for it. */
function useShownTab(shown: number, { setSelectedTab, clearOrderHome, verifyRewardCouponStatus }: typeof mapDispatch) {
  useEffect(() => {
    setSelectedTab(shown);
  }, [shown, setSelectedTab]);
  useChange(shown, (_, left) => {
    if (left === ORDER_TAB) clearOrderHome();
    // A coupon may have been used at the pump or at the register.
    if (shown === HOME_TAB && (left === PAY_TAB || left === FUEL_TAB)) verifyRewardCouponStatus();
  });
}

export function UnconnectedTabBar(props: Props) {
  const { navigation, tabs, jumpToIndex, authorized, isRewardsAvailable, isOfflineRewardSyncActive } = props;
  const bottom = useContext(SafeAreaInsetsContext)?.bottom ?? 0;
  const height = useRef<number>(undefined);
  const shown = tabs.findIndex(({ focused }) => focused);
  useShownTab(shown, props);

  if (!authorized || isOfflineRewardSyncActive) return null;

  const isDisabled = ({ route }: Tab) => route.routeName === 'Rewards' && !isRewardsAvailable;

  const measure = ({ nativeEvent }: LayoutChangeEvent) => {
    if (nativeEvent.layout.height === height.current) return;
    height.current = nativeEvent.layout.height;
    props.setTabBarHeight(height.current);
  };

  const press = (tab: Tab, index: number) => {
    const { routeName } = tab.route;
    try {
      if (isDisabled(tab)) {
        captureSentryBreadcrumb('Disabled Tab selected', 'user_selection');
        props.openRewardsUnavailableModal();
        return;
      }
      captureSentryBreadcrumb('Tab changed', 'user_selection');
      trackTabPress(index, shown);
      if (routeName !== 'Order') return jumpToIndex(index);
      // An order begins with the question how the customer wants to get it.
      navigation.navigate(orderStart);
    } catch (error) {
      captureException(new Error('PROPS_NAVIGATION_DISPATCH_TABS'), {
        extra: { caughtIn: 'TabBar', errorMessage: String(error) },
      });
    }
  };

  return (
    <View onLayout={measure}>
      <HiddenWhenKeyboardOpen>
        <View
          style={[styles.bar, phone.os === 'android' && { paddingBottom: Math.min(Math.max(bottom, 4), 8) }]}
          accessibilityRole="tablist"
        >
          {tabs.map((tab, index) => (
            <TabButton key={tab.route.key} tab={tab} isDisabled={isDisabled(tab)} onPress={() => press(tab, index)} />
          ))}
        </View>
      </HiddenWhenKeyboardOpen>
    </View>
  );
}

export const TabBar = connect(mapState, mapDispatch)(UnconnectedTabBar);

const styles = StyleSheet.create({
  bar: { ...footerShadow, flexDirection: 'row', backgroundColor: colors.white },
});
