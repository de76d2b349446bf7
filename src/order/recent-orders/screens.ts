export { RecentOrdersScreen } from './RecentOrders';
