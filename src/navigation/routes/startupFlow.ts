export { plainFlow as startupFlow } from './plainFlow';
