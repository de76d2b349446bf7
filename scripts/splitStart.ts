import { readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { readModule, splitScript } from './builtModules';

const SCRIPT_OF_APP = /<script src="([^"]*\/(index-[^"]*\.js))" defer><\/script>/;

const RUN = /^__r\((\d+)\);/;

/**
 * A browser reads several scripts at the same time, and runs the first while it still reads the next. So what
 * `metro.config.js` lets run before the app becomes a script of its own, together with all that it needs.
 */
export function splitStart(build: string) {
  const page = join(build, 'index.html');
  const html = readFileSync(page, 'utf8');
  const [tag, address, name] = html.match(SCRIPT_OF_APP) ?? [];
  if (!tag || !address || !name) throw new Error(`${page} names no script of the app.`);
  const scripts = join(build, '_expo/static/js/web');
  const statements = splitScript(readFileSync(join(scripts, name), 'utf8'));

  const modules = new Map<number, { text: string; needs: readonly number[] }>();
  for (const text of statements) {
    const module = readModule(text);
    if (module) modules.set(module.id, { text, needs: module.needs });
  }

  const first = new Set<string>();
  const take = (id: number) => {
    const module = modules.get(id);
    if (!module || first.has(module.text)) return;
    first.add(module.text);
    module.needs.forEach(take);
  };
  const runs = statements.filter(text => RUN.test(text)).slice(0, -1);
  for (const run of runs) {
    take(Number(run.match(RUN)?.[1]));
    first.add(run);
  }

  const nameOfFirst = `first-${name}`;
  writeFileSync(join(scripts, nameOfFirst), [...first].join('\n'));
  writeFileSync(join(scripts, name), statements.filter(text => !first.has(text)).join('\n'));
  writeFileSync(page, html.replace(tag, `${tag.replace(name, nameOfFirst)}${tag}`));
}
