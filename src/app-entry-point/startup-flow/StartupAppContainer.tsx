import { View } from 'react-native';
import { FlowErrorBoundary } from '#/common/faces/FlowErrorBoundary';
import { stackConfig } from '#/common/headers/navigatorConfig';
import { ModalDisplay } from '#/common/modal/ModalDisplay';
import { ERROR_SWALLOWED_DURING_PROPAGATION } from '#/foundation/crashReport';
import { flex1 } from '#/foundation/layout';
import { MODAL_INDEX } from '#/navigation/modalIndex';
import { StackNavigator } from '#/router/StackNavigator';
import { stackRouter } from '#/router/stackRouter';
import type { ScreenProps } from '#/router/types';
import { StartupLandingScreen } from './StartupLanding';

export const startupRouter = stackRouter({ StartupLanding: { screen: () => StartupLandingScreen } });

/** The flow of an app that could not start. */
export const StartupAppContainer = ({ navigation }: ScreenProps) => (
  <FlowErrorBoundary caughtIn="StartupAppContainer" unknownError={ERROR_SWALLOWED_DURING_PROPAGATION}>
    <View style={flex1}>
      <ModalDisplay dialogs={MODAL_INDEX}>
        <StackNavigator {...stackConfig} navigation={navigation} router={startupRouter} />
      </ModalDisplay>
    </View>
  </FlowErrorBoundary>
);
