import { openApps } from '../outside';

export const openApplication = (name: string) => void openApps.push(name);
