import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import proxy from '@fastify/http-proxy';
import files from '@fastify/static';
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { sandboxSettings } from '../settings';

/** Where the app comes from: a folder with the finished build, or a bundler that builds while you write. */
export type AppSource = { build: string } | { bundler: string };

const SETTINGS_COOKIE = /(?:^|; )ruvo_settings=([^;]*)/;

/** A test may build the app differently without building it: its browser carries a cookie with settings of its own. */
function settingsFor({ host, headers }: FastifyRequest) {
  const own = headers.cookie?.match(SETTINGS_COOKIE)?.[1];
  return { ...sandboxSettings(host), ...(own && JSON.parse(decodeURIComponent(own))) };
}

const withSettings = (page: string, settings: object) =>
  page.replace('<head>', () => {
    const text = JSON.stringify(settings).replaceAll('<', '\\u003c');
    return `<head>\n    <script type="application/json" id="ruvo-settings">${text}</script>`;
  });

/** The app under /app/, where every path that is no file is one of its own screens. */
export async function webApp(app: FastifyInstance, source: AppSource) {
  const readPage =
    'build' in source
      ? () => readFile(join(source.build, 'index.html'), 'utf8')
      : async () => (await fetch(source.bundler)).text();

  app.get('/app', (_, reply) => reply.redirect('/app/'));
  app.get('/app/*', async (request, reply) =>
    reply
      .type('text/html; charset=utf-8')
      .header('cache-control', 'no-store')
      .send(withSettings(await readPage(), settingsFor(request))),
  );

  if ('build' in source) await serveBuild(app, source.build);
  else await passBundlerThrough(app, source.bundler);
}

const serveBuild = (app: FastifyInstance, build: string) =>
  app.register(files, {
    root: build,
    prefix: '/app/',
    // A route a file, so that all other paths are left to the page.
    wildcard: false,
    globIgnore: ['index.html'],
    index: false,
    immutable: true,
    maxAge: '1y',
  });

/** Bundles, pictures and the sockets of live reload. */
const passBundlerThrough = (app: FastifyInstance, bundler: string) =>
  app.register(proxy, {
    upstream: bundler,
    websocket: true,
    replyOptions: {
      onResponse(_, reply, { stream }) {
        // The bundler answers what it doesn't know with the page; here it is a request that nobody serves.
        if (!String(reply.getHeader('content-type')).startsWith('text/html')) return reply.send(stream);
        stream.resume();
        reply.removeHeader('content-type').removeHeader('content-length').callNotFound();
      },
    },
  });
