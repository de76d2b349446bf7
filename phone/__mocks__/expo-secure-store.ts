/**
 * Keeps texts by key in one map in memory, which the waiting and the immediate calls share: what
 * one writes, the other reads, and a missing key gives null.
 */
const kept = new Map<string, string>();

export const AFTER_FIRST_UNLOCK = 0;
export const getItemAsync = async (key: string) => kept.get(key) ?? null;
export const setItemAsync = async (key: string, text: string) => void kept.set(key, text);
export const getItem = (key: string) => kept.get(key) ?? null;
export const setItem = (key: string, text: string) => void kept.set(key, text);
export const deleteItemAsync = async (key: string) => void kept.delete(key);
