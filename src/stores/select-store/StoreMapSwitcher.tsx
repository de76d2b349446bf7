import { SwitchNavigator } from '../../navigation/engine/SwitchNavigator';
import { switchRouter } from '../../navigation/engine/switchRouter';
import type { ScreenProps } from '../../navigation/engine/types';
import { SelectStoreListScreen } from './SelectStoreList';
import { SelectStoreMapScreen } from './SelectStoreMap';

export const storeMapRouter = switchRouter({
  SelectStoreList: { screen: () => SelectStoreListScreen, path: 'base/select-store/list' },
  SelectStoreMap: { screen: () => SelectStoreMapScreen, path: 'base/select-store/map' },
});

/** The found stores, as a list or on the map. */
export const StoreMapSwitcher = ({ navigation }: ScreenProps) => (
  <SwitchNavigator navigation={navigation} router={storeMapRouter} />
);
