import { availableParallelism } from 'node:os';
import { fileURLToPath } from 'node:url';
import { defineConfig } from 'vitest/config';

/** The same short way into `src/` as in `tsconfig.json`. */
const source = { find: /^#\//, replacement: fileURLToPath(new URL('./src/', import.meta.url)) };

const webFirst = ['.web.tsx', '.web.ts', '.web.js', '.tsx', '.ts', '.mjs', '.js', '.json'];

// A busy machine makes a test slow, not wrong. Whoever needs the second try has a fault, and is named in the report.
const patience = { testTimeout: 60_000, hookTimeout: 60_000, retry: 1 };

export default defineConfig({
  resolve: {
    alias: [source, { find: /^react-native$/, replacement: 'react-native-web' }],
    mainFields: ['browser', 'module', 'main'],
    extensions: webFirst,
  },
  define: { __DEV__: 'true' },
  test: {
    restoreMocks: true,
    // On two cores there would be one worker. It gets all files at once, and what one has loaded can't be mocked in the next.
    maxWorkers: availableParallelism() > 2 ? undefined : 2,
    projects: [
      {
        extends: true,
        test: {
          ...patience,
          name: 'app',
          environment: 'jsdom',
          // The bundler writes it into what it builds.
          env: { EXPO_OS: 'web' },
          // Loads jsdom once a worker and not once a file, which is most of the time that a small test takes.
          pool: 'vmForks',
          include: ['src/**/*.test.{ts,tsx}'],
          setupFiles: ['./scripts/test-setup.ts'],
          server: { deps: { inline: [/react-native/, /expo/] } },
        },
      },
      // Sandbox and scripts run in plain Node: no browser's modules, no phone.
      {
        resolve: { alias: [source] },
        test: {
          ...patience,
          name: 'tools',
          environment: 'node',
          include: ['sandbox/**/*.test.ts', 'settings/**/*.test.ts', 'scripts/**/*.test.ts'],
          restoreMocks: true,
        },
      },
    ],
  },
});
