import { tasks } from '../outside';

export const defineTask: typeof tasks.set = (name, run) => tasks.set(name, run);
