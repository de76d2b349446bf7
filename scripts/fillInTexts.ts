import { readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { readModule, splitScript } from './builtModules';

/** How a built module exports a text, and how another one reads it. */
const TEXT = /[ ,]([\w$]+)=('[^'\\]*')(?=[,;])/g;
const EXPORT = /[;,]e\.([A-Z][A-Z\d_]*)=([\w$]+)(?=[,;}])/g;
const READ = /\b[ra]\(d\[(\d+)\]\)\.([A-Z][A-Z\d_]*)\b/g;

type Texts = ReadonlyMap<string, string>;

/** The constant texts that a built module exports, by name. What it writes before its first function counts. */
export function readTexts(statement: string): Texts {
  const [head = ''] = statement.replace(/^__d\(function\([^)]*\)\{/, '').split(/function|=>/);
  const values = new Map(Array.from(head.matchAll(TEXT), ([, name = '', text = '']) => [name, text] as const));
  return new Map(
    Array.from(statement.matchAll(EXPORT)).flatMap(([, name = '', value = '']) => {
      const text = values.get(value);
      return text ? [[name, text] as const] : [];
    }),
  );
}

export function fillIn(statement: string, textsOf: (id: number) => Texts | undefined) {
  const needs = readModule(statement)?.needs;
  if (!needs) return statement;
  return statement.replace(READ, (read, place, name) => textsOf(needs[place] ?? -1)?.get(name) ?? read);
}

/**
 * A module runs when somebody first reads one of its exports. Reducers read the types of all actions, so that nearly every
 * module of actions would run before the first screen. With the texts in their place only those run that are used.
 */
export function fillInTexts(build: string) {
  const folder = join(build, '_expo/static/js/web');
  const scripts = readdirSync(folder)
    .filter(name => name.endsWith('.js'))
    .map(name => ({ path: join(folder, name), statements: splitScript(readFileSync(join(folder, name), 'utf8')) }));

  const texts = new Map<number, Texts>();
  for (const statement of scripts.flatMap(({ statements }) => statements)) {
    const module = readModule(statement);
    if (module) texts.set(module.id, readTexts(statement));
  }
  for (const { path, statements } of scripts) {
    writeFileSync(path, statements.map(statement => fillIn(statement, id => texts.get(id))).join('\n'));
  }
}
