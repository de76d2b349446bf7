/*
 * Serves a tiny build from a temporary folder through the sandbox and checks the page, its files
 * and the settings written into it. All tests share one sandbox and one folder, which are made
 * before the first test and removed after the last.
 */
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { FastifyInstance } from 'fastify';
import { afterAll, beforeAll, expect, it } from 'vitest';
import { createSandbox } from './server';

const build = mkdtempSync(join(tmpdir(), 'ruvo-build-'));
let app: FastifyInstance;

beforeAll(async () => {
  mkdirSync(join(build, 'js'));
  writeFileSync(join(build, 'index.html'), '<html><head></head><body>the app</body></html>');
  writeFileSync(join(build, 'js/app.js'), 'start()');
  // The files must be there by now, since the routes for them are made from what the folder holds
  // at the start.
  app = await createSandbox({ appSource: { build } });
});
afterAll(async () => {
  await app.close();
  rmSync(build, { recursive: true });
});

/**
 * Reads up to the first closing script tag, as a browser would. A page without settings gives an
 * empty object.
 */
const settingsIn = (page: string) => JSON.parse(page.match(/id="ruvo-settings">(.*?)<\/script>/)?.[1] ?? '{}');

it.each(['/app/', '/app/index.html', '/app/home/tabs?os=ios'])('shows the app at %s', async url => {
  expect((await app.inject(url)).body).toContain('the app');
});

it('serves the files of the build', async () => {
  expect((await app.inject('/app/js/app.js')).body).toBe('start()');
});

it('tells the page which host it talks to', async () => {
  const { body } = await app.inject({ url: '/app/', headers: { host: '192.168.0.7:4100' } });

  expect(settingsIn(body).API_HOST).toBe('192.168.0.7:4100');
});

it('lets a browser bring settings of its own, which can’t break out of their place', async () => {
  const own = { BUILD_NUMBER: '</script><script>alert(1)</script>' };
  const cookie = `ruvo_settings=${encodeURIComponent(JSON.stringify(own))}`;
  const { body } = await app.inject({ url: '/app/', headers: { cookie } });

  expect(settingsIn(body)).toMatchObject(own);
});
