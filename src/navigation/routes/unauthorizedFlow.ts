export { plainFlow as unauthorizedFlow } from './plainFlow';
