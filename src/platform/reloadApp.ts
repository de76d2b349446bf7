export { reloadAppAsync as reloadApp } from 'expo';
