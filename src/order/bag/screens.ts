export { OrderBagScreen } from './OrderBag';
