import { getNetworkStateAsync, NetworkStateType } from 'expo-network';

/** False when the phone itself says that it has no network at all: nothing leaves it then. One of an unknown kind is one. */
export const hasConnection = async () => (await getNetworkStateAsync()).type !== NetworkStateType.NONE;
