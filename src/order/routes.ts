/*
 * Hands out the order screens through a dynamic import.
 */
import { later } from '../foundation/later';

export const orderScreen = later(() => import('./screens'));
