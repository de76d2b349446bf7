import { lockScreen } from '../outside';

type Face = { title: string };

export function startActivity({ title }: Face) {
  const id = `activity-${lockScreen.size}`;
  lockScreen.set(id, title);
  return id;
}
export const updateActivity = (id: string, { title }: Face) => void lockScreen.set(id, title);
export const stopActivity = (id: string) => void lockScreen.delete(id);
export const addActivityTokenListener = () => ({ remove: () => {} });
