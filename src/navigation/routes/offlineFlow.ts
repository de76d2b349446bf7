export { plainFlow as offlineFlow } from './plainFlow';
