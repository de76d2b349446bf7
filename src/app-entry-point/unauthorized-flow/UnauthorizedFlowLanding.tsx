import { View } from 'react-native';
import { LoadingIndicator } from '#/common/faces/LoadingIndicator';
import { useBlockedBack } from '#/common/hooks/useBlockedBack';
import { flex1 } from '#/foundation/layout';

/** Waits for the guest's token, whose answer shows the first real screen in its place. */
export function UnauthorizedFlowLandingScreen() {
  useBlockedBack();
  return (
    <View style={flex1}>
      <LoadingIndicator isLoading />
    </View>
  );
}
