/*
 * Defining a task puts it into `tasks`, but whether it counts as registered is answered by
 * `fences` alone.
 */
import { fences, tasks } from '../outside';

export const defineTask: typeof tasks.set = (name, run) => tasks.set(name, run);
export const isTaskRegisteredAsync = async (name: string) => fences.has(name);
export const unregisterTaskAsync = async (name: string) => void fences.delete(name);
