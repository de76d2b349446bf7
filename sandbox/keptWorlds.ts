import { createHash } from 'node:crypto';
import { mkdirSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { deserialize, serialize } from 'node:v8';
import type { World } from './world';

export type Inhabited = { world: World; seenAt: number };

const WORLD_SOURCES = join(import.meta.dirname, 'world');

function readMake() {
  const hash = createHash('sha256');
  const files = readdirSync(WORLD_SOURCES, { recursive: true, encoding: 'utf8' }).filter(name => name.endsWith('.ts'));
  for (const file of files.sort()) hash.update(readFileSync(join(WORLD_SOURCES, file)));
  return hash.digest('hex');
}

/**
 * Worlds made by other code may lack what today's reads. The make is read before any world is made: the sources may have
 * changed by the time that the worlds are kept.
 */
const MAKE = readMake();

/** The worlds as the last run left them, so that whoever was signed in still is. */
export function loadWorlds(file?: string): Map<string, Inhabited> {
  if (!file) return new Map();
  try {
    const { make, worlds } = deserialize(readFileSync(file));
    if (make === MAKE) return worlds;
  } catch {}
  // Worlds of another make are of no use, and an early one kept passwords readable.
  rmSync(file, { force: true });
  return new Map();
}

export function saveWorlds(worlds: Map<string, Inhabited>, file?: string) {
  if (!file) return;
  mkdirSync(dirname(file), { recursive: true });
  writeFileSync(file, serialize({ make: MAKE, worlds }));
}
