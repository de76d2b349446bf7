import { NotificationPermission } from '#/foundation/constants';

const OPEN: readonly unknown[] = [undefined, null, NotificationPermission.UNKNOWN, NotificationPermission.NULL];

/** Nobody has asked this customer yet whether messages may come. */
export const isUndecided = (notificationsPermission: unknown) => OPEN.includes(notificationsPermission);
