/*
 * Serves the page that draws the phone: a fixed HTML shell, its icon, and a script and a
 * stylesheet that esbuild bundles in memory at the first request for either. Later requests read
 * the same bundle, so a change to the page's sources shows only after a restart.
 */
import { createReadStream } from 'node:fs';
import { build } from 'esbuild';
import type { FastifyInstance } from 'fastify';

/**
 * Relative, like the entry points below, so the process has to start in the project's root.
 */
const ICON = 'src/images/app/icon.png';

const page = `<!doctype html>
<html lang="en">
  <head>
    <meta charset="utf-8">
    <meta name="viewport" content="width=device-width, initial-scale=1">
    <title>Ruvo</title>
    <link rel="icon" href="/phone/icon.png">
    <link rel="stylesheet" href="/phone/page.css">
    <script type="module" src="/phone/page.js"></script>
  </head>
  <body><div id="page"></div></body>
</html>`;

async function bundlePage() {
  // Nothing is written to disk; outdir only gives the outputs their names. The fonts stay external
  // because the browser fetches them from this server.
  const { outputFiles } = await build({
    entryPoints: ['sandbox/phone/page/page.tsx', 'sandbox/phone/page/page.css'],
    outdir: '/',
    bundle: true,
    write: false,
    minify: true,
    jsx: 'automatic',
    external: ['/fonts/*'],
    define: { 'process.env.NODE_ENV': '"production"' },
  });
  return new Map(outputFiles.map(({ path, text }) => [path.endsWith('.css') ? 'page.css' : 'page.js', text]));
}

/** The first thing that anybody sees: the app in a phone, with the buttons that a browser lacks. */
export function phoneOnTheScreen(app: FastifyInstance) {
  let files: ReturnType<typeof bundlePage> | undefined;
  const readFile = async (name: string) => {
    // The promise is kept, not its result, so that the script and the stylesheet, asked for
    // together, share one build.
    files ??= bundlePage();
    return (await files).get(name);
  };

  app.get('/', (_, reply) => reply.type('text/html; charset=utf-8').send(page));
  app.get('/phone/page.css', async (_, reply) => reply.type('text/css').send(await readFile('page.css')));
  app.get('/phone/page.js', async (_, reply) => reply.type('text/javascript').send(await readFile('page.js')));
  app.get('/phone/icon.png', (_, reply) => reply.type('image/png').send(createReadStream(ICON)));
}
