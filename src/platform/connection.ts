import { addNetworkStateListener, getNetworkStateAsync, type NetworkState, NetworkStateType } from 'expo-network';
import { phone } from './phone';

/** An iPhone's app could crash if it asked while the network changes (expo's pull request 48557); the phone tells it unasked. */
let told: NetworkState | undefined;
if (phone.os === 'ios') {
  addNetworkStateListener(state => {
    told = state;
  });
}

/** False when the phone itself says that it has no network at all: nothing leaves it then. One of an unknown kind is one. */
export const hasConnection = async () => (told ?? (await getNetworkStateAsync())).type !== NetworkStateType.NONE;
