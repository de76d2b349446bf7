/*
 * Hosts the steps of the check-in in a nested StackNavigator, with a loading indicator beside it.
 * On focus it requests the pickup details, and the steps read the same order through useCheckIn.
 * The indicator follows isSettingDetails, not isLoadingDetails, so a load of details is left for
 * the steps to show.
 */
import { View } from 'react-native';
import { LoadingIndicator } from '#/common/faces/LoadingIndicator';
import { stackConfig } from '#/common/headers/navigatorConfig';
import { curbsideCheckInRtlTransition } from '#/common/headers/screenTransitions';
import { flex1 } from '#/foundation/layout';
import { noHeader } from '#/router/options';
import { StackNavigator } from '#/router/StackNavigator';
import type { NavigatorProps } from '#/router/types';
import { useNavigationEvent } from '#/router/useNavigationEvent';
import { getPickupDetailsAction } from '#/state/actions/tracking/curbsideCheckIn';
import { useAppDispatch } from '#/state/hooks';
import { useCheckIn } from './useCheckIn';

/** A customer in a parked car tells where it stands, and waits there. */
export function CurbsideCheckInScreen({ navigation, router }: NavigatorProps) {
  const dispatch = useAppDispatch();
  const { orderId, storeNumber, order } = useCheckIn(navigation);

  useNavigationEvent(navigation, 'willFocus', () => {
    // Details that are held or on their way are not requested twice. An order with neither is
    // asked for again at the next focus.
    if (orderId && !order?.details && !order?.isLoadingDetails) dispatch(getPickupDetailsAction(orderId, storeNumber));
  });

  return (
    <View style={flex1}>
      <StackNavigator
        navigation={navigation}
        router={router}
        transitionConfig={curbsideCheckInRtlTransition}
        defaultNavigationOptions={noHeader}
        cardStyle={stackConfig.cardStyle}
      />
      <LoadingIndicator isLoading={order?.isSettingDetails ?? false} />
    </View>
  );
}
