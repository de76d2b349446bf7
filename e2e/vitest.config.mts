import { defineConfig } from 'vitest/config';

export default defineConfig({
  test: {
    include: ['e2e/**/*.test.ts'],
    globalSetup: 'e2e/setup.ts',
    // Enough for a busy machine; while all is well nobody waits for it.
    expect: { poll: { timeout: 45_000 } },
    testTimeout: 240_000,
    hookTimeout: 60_000,
    // A walk that needs its second try is named in the report: it has a fault, if only in how it waits.
    retry: 1,
  },
});
