import { later } from '#/foundation/later';

/** The screens that belong to no feature. */
export const appScreen = later(() => import('../screens'));
