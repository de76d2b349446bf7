import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FlowErrorBoundary } from '#/common/faces/FlowErrorBoundary';
import { useChange } from '#/common/hooks/useChange';
import { StartUpAnimation } from '#/common/pictures/StartUpAnimation/StartUpAnimation';
import { colors } from '#/foundation/colors';
import { DelayValue, RuvoAppState } from '#/foundation/constants';
import { fetchTheRest } from '#/foundation/later';
import { BaseNavigator } from '#/navigation/BaseNavigator';
import { Network } from '#/navigation/monitors/Network';
import { hearLinks } from '#/platform/openedLinks';
import { phone } from '#/platform/phone';
import { TapGround } from '#/platform/tapGround';
import { closeActionSheetModalAction, dismissModalAction } from '#/state/actions/app/modal';
import { showStartUpAnimationAction } from '#/state/actions/app/startUpAnimation';
import { appStateUpdateAction, forceAppStartupAction } from '#/state/actions/session/session';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { createAppStateCheck } from './appStateCheck';
import { fetchHomeAhead, goToFailSafe, routeByConnection, setupAppData } from './startUp';
import { useHardwareBack } from './useHardwareBack';

/**
 * The first screen of all, below every flow. It decides which flow is shown. Android may draw it anew over a living process, with
 * the store as it was.
 */
export function AppEntryPointScreen() {
  const dispatch = useAppDispatch();
  const isStarting = useAppSelector(state => state.startUpAnimation.isLoading);
  const isOnline = useAppSelector(state => state.network.isOnline);
  const isModalActive = useAppSelector(state => state.modal.isActive);
  const isSheetActive = useAppSelector(state => state.actionSheetModal.isActive);
  const forceAppStartup = useAppSelector(state => state.session.forceAppStartup);
  const [checkAppState] = useState(() => createAppStateCheck({ onActive: setupAppData, onFailSafe: goToFailSafe }));
  useHardwareBack();

  useEffect(hearLinks, []);
  useEffect(() => {
    dispatch(showStartUpAnimationAction());
    fetchHomeAhead();
    if (phone.os === 'ios') {
      // It is active before anything is drawn.
      setupAppData();
      return;
    }
    dispatch(appStateUpdateAction(RuvoAppState.UNKNOWN));
    const timer = setTimeout(checkAppState, DelayValue.ONE_SECOND);
    return () => clearTimeout(timer);
  }, [checkAppState, dispatch]);

  useEffect(() => {
    if (!forceAppStartup) return;
    dispatch(forceAppStartupAction(false));
    checkAppState();
  }, [checkAppState, dispatch, forceAppStartup]);

  useChange(isStarting, now => {
    if (!now) fetchTheRest();
  });

  useChange(isOnline, now => {
    // First, so that what went wrong on a page waits with it and isn't dismissed unread.
    routeByConnection(now);
    if (isModalActive) dispatch(dismissModalAction());
    if (isSheetActive) dispatch(closeActionSheetModalAction());
  });

  return (
    <View style={styles.root}>
      <TapGround>
        <FlowErrorBoundary caughtIn="AppEntryPointScreen">
          <Network>
            <BaseNavigator />
          </Network>
        </FlowErrorBoundary>
        {isStarting && <StartUpAnimation />}
      </TapGround>
    </View>
  );
}

const styles = StyleSheet.create({ root: { flex: 1, backgroundColor: colors.splashScreenRed } });
