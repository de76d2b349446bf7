export { plainFlow as appFlow } from './plainFlow';
