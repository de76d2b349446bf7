import { defineConfig } from 'vitest/config';

const webFirst = ['.web.tsx', '.web.ts', '.tsx', '.ts', '.mjs', '.js', '.json'];

export default defineConfig({
  resolve: {
    alias: [{ find: /^react-native$/, replacement: 'react-native-web' }],
    mainFields: ['browser', 'module', 'main'],
    extensions: webFirst,
  },
  define: { __DEV__: 'true' },
  test: {
    environment: 'jsdom',
    include: ['src/**/*.test.{ts,tsx}', 'sandbox/**/*.test.ts', 'scripts/**/*.test.ts'],
    setupFiles: ['./scripts/test-setup.ts'],
    server: { deps: { inline: [/react-native/, /expo/] } },
    restoreMocks: true,
  },
});
