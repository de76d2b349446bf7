export { GorvaneIntroScreen } from './select-store/GorvaneIntro';
export { SelectStoreFavoritesScreen } from './select-store/SelectStoreFavorites';
export { SelectStoreListScreen } from './select-store/SelectStoreList';
export { SelectStoreMapScreen } from './select-store/SelectStoreMap';
export { SelectStoreTabs } from './select-store/SelectStoreNavigator';
export { SelectStoreRecentScreen } from './select-store/SelectStoreRecent';
export { StoreMapSwitcher } from './select-store/StoreMapSwitcher';
export { StoreDetailScreen } from './store-detail/StoreDetails';
