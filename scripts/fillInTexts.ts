import { readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

const EXPORT = /^export (?:const|let|function|class|enum) ([A-Z][A-Z\d_]*)\b(.*)$/gm;
const TEXT = /^ = ('[^'\\]*');$/;
/** How a built module reads what another one exports. */
const READ = /\b[ra]\(d\[\d+\]\)\.([A-Z][A-Z\d_]*)\b/g;

const filesIn = (folder: string, ending: RegExp) =>
  readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .filter(name => ending.test(name))
    .map(name => join(folder, name));

/** The texts that sources export, by name. A name that stands for several things says nothing. */
export function readTexts(sources: readonly string[]) {
  const values = new Map<string, string>();
  for (const [, name = '', value = ''] of sources.flatMap(source => [...source.matchAll(EXPORT)])) {
    values.set(name, (values.get(name) ?? value) === value ? value : '');
  }
  return new Map([...values].map(([name, value]) => [name, value.match(TEXT)?.[1]]));
}

export const fillIn = (code: string, texts: ReturnType<typeof readTexts>) =>
  code.replace(READ, (read, name) => texts.get(name) ?? read);

/**
 * A module runs when somebody first reads one of its exports. Reducers read the types of all actions, so that nearly every
 * module of actions would run before the first screen. With the texts in their place only those run that are used.
 */
export function fillInTexts(build: string) {
  const texts = readTexts(filesIn('src', /\.tsx?$/).map(file => readFileSync(file, 'utf8')));
  for (const script of filesIn(join(build, '_expo/static/js/web'), /\.js$/)) {
    writeFileSync(script, fillIn(readFileSync(script, 'utf8'), texts));
  }
}
