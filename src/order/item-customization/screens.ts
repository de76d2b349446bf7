export { ComboDetailsScreen } from './ComboDetails';
export { MenuItemDetailsScreen } from './MenuItemDetails';
export { ProductGroupDetailsScreen } from './ProductGroupDetails';
