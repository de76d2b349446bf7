import { NotificationPermission } from '#/foundation/constants';
import { hasAskedForPush } from '#/platform/push';

const OPEN: readonly unknown[] = [undefined, null, NotificationPermission.UNKNOWN, NotificationPermission.NULL];

/** Nobody has asked on this phone yet whether messages may come, whatever came along from an older one. */
export const isUndecided = async (notificationsPermission: unknown) =>
  OPEN.includes(notificationsPermission) || !(await hasAskedForPush());
