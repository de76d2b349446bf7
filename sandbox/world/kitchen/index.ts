// One menu behind all services, so that a price, a name or a calorie never differs between two screens.
export * from './lists';
export { menu } from './menu';
export * from './recipe';
export * from './stock';
export * from './types';
