import { useEffect } from 'react';
import { View } from 'react-native';
import { FlowErrorBoundary } from '#/common/faces/FlowErrorBoundary';
import { ModalDisplay } from '#/common/modal/ModalDisplay';
import { flex1 } from '#/foundation/layout';
import { MODAL_INDEX } from '#/navigation/modalIndex';
import { AppMaintenanceStatus } from '#/navigation/monitors/AppMaintenanceStatus';
import { DistilTokenStatus } from '#/navigation/monitors/DistilTokenStatus';
import { LoadingDisplay } from '#/navigation/monitors/LoadingDisplay';
import { StateChangeMonitor } from '#/navigation/monitors/StateChangeMonitor';
import { OutsideMonitor } from '#/navigation/outside/OutsideMonitor';
import { Still } from '#/router/Still';
import type { ScreenProps } from '#/router/types';
import { getAnonymousUserTokenAction } from '#/state/actions/session/session';
import { useAppDispatch } from '#/state/hooks';
import { UnauthorizedFlowNavigator } from './UnauthorizedFlowNavigator';

/** The app of who is not signed in. Each time it is entered it asks for a guest's token first. */
export function UnauthorizedAppContainer({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  useEffect(() => {
    dispatch(getAnonymousUserTokenAction());
  }, [dispatch]);

  return (
    <FlowErrorBoundary caughtIn="UnauthorizedAppContainer">
      <View style={flex1}>
        <ModalDisplay dialogs={MODAL_INDEX}>
          <UnauthorizedFlowNavigator navigation={navigation} />
        </ModalDisplay>
        <Still>
          <LoadingDisplay />
          <StateChangeMonitor />
          <AppMaintenanceStatus />
          <DistilTokenStatus />
          <OutsideMonitor />
        </Still>
      </View>
    </FlowErrorBoundary>
  );
}
