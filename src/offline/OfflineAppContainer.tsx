import { type ReactNode, useContext, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { ActionSheetModalDisplay } from '#/common/actionSheet/ActionSheetModalDisplay';
import { FlowErrorBoundary } from '#/common/faces/FlowErrorBoundary';
import { ModalDisplay } from '#/common/modal/ModalDisplay';
import { colors } from '#/foundation/colors';
import { OfflineModeTrigger } from '#/foundation/constants';
import { MODAL_INDEX } from '#/navigation/modalIndex';
import { AppMaintenanceStatus } from '#/navigation/monitors/AppMaintenanceStatus';
import { LoadingDisplay } from '#/navigation/monitors/LoadingDisplay';
import { StateChangeMonitor } from '#/navigation/monitors/StateChangeMonitor';
import { OutsideMonitor } from '#/navigation/outside/OutsideMonitor';
import { rewardsSheets } from '#/rewards/sheets';
import type { ScreenProps } from '#/router/types';
import { useAppSelector } from '#/state/hooks';
import { ApplicationMaintenanceOfflineHeader } from './ApplicationMaintenanceOfflineHeader';
import { ApplicationOfflineHeader } from './ApplicationOfflineHeader';
import { OfflineNavigator } from './OfflineNavigator';
import { tryAgain } from './tryAgain';

/** The banner has taken the room of the status bar already. */
function BelowBanner({ children }: { children: ReactNode }) {
  const insets = useContext(SafeAreaInsetsContext);
  const below = useMemo(() => insets && { ...insets, top: 0 }, [insets]);
  return <SafeAreaInsetsContext value={below}>{children}</SafeAreaInsetsContext>;
}

/** The app while it can't reach the chain, or while the chain is closed for maintenance. */
export function OfflineAppContainer({ navigation }: ScreenProps) {
  const trigger = useAppSelector(state => state.network.offlineModeTrigger);
  const message = useAppSelector(state => state.appMaintenance.appMaintenanceMessage);
  return (
    <FlowErrorBoundary caughtIn="componentDidCatch" reportAs="offline-app-container-screen-error">
      <View style={styles.root}>
        <ModalDisplay dialogs={MODAL_INDEX}>
          <ActionSheetModalDisplay sheets={rewardsSheets}>
            {trigger === OfflineModeTrigger.APP_MAINTENANCE ? (
              <ApplicationMaintenanceOfflineHeader message={message} />
            ) : (
              <ApplicationOfflineHeader onTryAgainPress={tryAgain} />
            )}
            <BelowBanner>
              <OfflineNavigator navigation={navigation} />
            </BelowBanner>
          </ActionSheetModalDisplay>
        </ModalDisplay>
        <LoadingDisplay />
        <StateChangeMonitor />
        <AppMaintenanceStatus />
        <OutsideMonitor isWaiting />
      </View>
    </FlowErrorBoundary>
  );
}

const styles = StyleSheet.create({ root: { flex: 1, backgroundColor: colors.white } });
