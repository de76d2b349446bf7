import { PERMISSIONS_KEY } from '../../../src/platform/playedPhone.web';
import { setStored, useStored } from './stored';

const answer = (isAllowed: boolean) => (isAllowed ? 'granted' : 'blocked');

/** What the phone's owner lets the app do. */
export function usePermissions() {
  const permissions = useStored(PERMISSIONS_KEY);
  const change = (changed: object) => setStored(PERMISSIONS_KEY, { ...permissions, ...changed });
  return {
    mayLocate: permissions.location === 'granted',
    mayLocateAlways: permissions.backgroundLocation === 'granted',
    maySend: permissions.notifications === 'granted',
    // An app that may not locate the phone while it is in use may not do so at any other time.
    setMayLocate: (isAllowed: boolean) =>
      change({ location: answer(isAllowed), ...(!isAllowed && { backgroundLocation: 'blocked' }) }),
    setMayLocateAlways: (isAllowed: boolean) =>
      change({ backgroundLocation: answer(isAllowed), ...(isAllowed && { location: 'granted' }) }),
    setMaySend: (isAllowed: boolean) => change({ notifications: answer(isAllowed) }),
  };
}
