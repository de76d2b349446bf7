import { getNetworkStateAsync } from 'expo-network';

/** False when the phone itself says that it has no network at all: nothing leaves it then. */
export const hasConnection = async () => {
  const { isConnected = true } = await getNetworkStateAsync();
  return isConnected;
};
