export { StartOrderScreen } from './StartOrder';
