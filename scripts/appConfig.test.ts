import { compileModsAsync, type ExportedConfig } from 'expo/config-plugins';
import { expect, it } from 'vitest';
import config from '../app.config';

it('asks Android for every app that the app opens', async () => {
  const projectRoot = process.cwd();
  const compiled: ExportedConfig = await compileModsAsync(config, {
    projectRoot,
    introspect: true,
    platforms: ['android'],
  });
  const { queries } = compiled._internal?.modResults.android.manifest.manifest ?? {};
  expect(JSON.stringify(queries)).toContain('"android:scheme":"ms-outlook"');
});
