import { StyleSheet, View } from 'react-native';
import { ActionSheetModalDisplay } from '#/common/actionSheet/ActionSheetModalDisplay';
import { FlowErrorBoundary } from '#/common/faces/FlowErrorBoundary';
import { ModalDisplay } from '#/common/modal/ModalDisplay';
import { Still } from '#/router/Still';
import type { ScreenProps } from '#/router/types';
import { Initializer } from '#/setup/initializer/Initializer';
import { ACTION_SHEET_MODAL_INDEX } from './actionSheetIndex';
import { MODAL_INDEX } from './modalIndex';
import { AppMaintenanceStatus } from './monitors/AppMaintenanceStatus';
import { AuthStatus } from './monitors/AuthStatus';
import { ConfettiDisplay } from './monitors/ConfettiDisplay';
import { DistilTokenStatus } from './monitors/DistilTokenStatus';
import { LoadingDisplay } from './monitors/LoadingDisplay';
import { StateChangeMonitor } from './monitors/StateChangeMonitor';
import { OutsideMonitor } from './outside/OutsideMonitor';
import { RootNavigator } from './RootNavigator';

/** The signed-in app: behind its gate the screens, above them what can cover them, and the monitors, which draw nothing. */
export const AuthorizedFlowApp = ({ navigation }: ScreenProps) => (
  <FlowErrorBoundary caughtIn="AuthorizedFlowApp">
    <Initializer>
      <View style={styles.fill}>
        <ModalDisplay dialogs={MODAL_INDEX}>
          <ActionSheetModalDisplay sheets={ACTION_SHEET_MODAL_INDEX}>
            <RootNavigator navigation={navigation} />
            <ConfettiDisplay />
          </ActionSheetModalDisplay>
        </ModalDisplay>
        <Still>
          <LoadingDisplay />
          <AuthStatus />
          <StateChangeMonitor />
          <AppMaintenanceStatus />
          <DistilTokenStatus />
          <OutsideMonitor />
        </Still>
      </View>
    </Initializer>
  </FlowErrorBoundary>
);

const styles = StyleSheet.create({ fill: { flex: 1 } });
