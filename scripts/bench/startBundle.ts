import { readdirSync, readFileSync } from 'node:fs';
import { SourceMap } from 'node:module';
import { join } from 'node:path';
import { gzipSync } from 'node:zlib';

/** Our own code and the five heaviest packages. */
const HEAVIEST = 6;
/** Columns between two looks for a line's source. */
const STEP = 20;

const packageOf = (source: string) =>
  source.match(/.*node_modules\/((?:@[^/]+\/)?[^/]+)/)?.[1] ?? (source.includes('src/') ? 'our own code' : 'the rest');

/** The script that the page starts with, compressed, and which packages weigh most in it. */
export function weighStartBundle(build: string) {
  const scripts = join(build, '_expo/static/js/web');
  const name = readdirSync(scripts).find(file => /^index-.*\.js$/.test(file)) ?? '';
  const code = readFileSync(join(scripts, name), 'utf8');
  const map = new SourceMap(JSON.parse(readFileSync(join(scripts, `${name}.map`), 'utf8')));

  /** The bundler writes a line a module, and some of each is its own. */
  const sourceOf = (line: string, index: number) => {
    for (let column = 0; column < line.length; column += STEP) {
      const entry = map.findEntry(index, column);
      if ('originalSource' in entry && entry.originalSource && entry.generatedLine === index)
        return entry.originalSource;
    }
    return '';
  };

  const weights = new Map<string, number>();
  for (const [index, line] of code.split('\n').entries()) {
    const owner = packageOf(sourceOf(line, index));
    weights.set(owner, (weights.get(owner) ?? 0) + line.length);
  }
  const size = gzipSync(code).length;
  const heaviest = [...weights].sort(([, left], [, right]) => right - left).slice(0, HEAVIEST);
  return { size, heaviest: heaviest.map(([name, length]) => [name, (size * length) / code.length] as const) };
}
