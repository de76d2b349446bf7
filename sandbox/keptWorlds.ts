import { createHash } from 'node:crypto';
import { mkdirSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { deserialize, serialize } from 'node:v8';
import type { World } from './world';

export type Inhabited = { world: World; seenAt: number };

const WORLD_SOURCES = join(import.meta.dirname, 'world');

/** Worlds made by other code may lack what today's reads. */
function makeOfWorlds() {
  const hash = createHash('sha256');
  const files = readdirSync(WORLD_SOURCES, { recursive: true, encoding: 'utf8' }).filter(name => name.endsWith('.ts'));
  for (const file of files.sort()) hash.update(readFileSync(join(WORLD_SOURCES, file)));
  return hash.digest('hex');
}

/** The worlds as the last run left them, so that whoever was signed in still is. */
export function loadWorlds(file?: string): Map<string, Inhabited> {
  if (!file) return new Map();
  try {
    const { make, worlds } = deserialize(readFileSync(file));
    return make === makeOfWorlds() ? worlds : new Map();
  } catch {
    return new Map();
  }
}

export function saveWorlds(worlds: Map<string, Inhabited>, file?: string) {
  if (!file) return;
  mkdirSync(dirname(file), { recursive: true });
  writeFileSync(file, serialize({ make: makeOfWorlds(), worlds }));
}
