export { MenuFamilyScreen } from './MenuFamily';
export { MenuItemSearchScreen } from './MenuItemSearch';
export { MenuLandingScreen } from './MenuLanding';
export { MenuSubcategoryScreen } from './MenuSubcategory';
export { OrderScreen } from './Order';
export { OrderFavoritesScreen } from './OrderFavorites';
export { OrderMenuScreen } from './OrderMenu';
export { RecentItemsScreen } from './RecentItems';
