// The phone's own files in Node: React Native's components, Expo's packages, and of ours what a browser never loads.
// What lies below them is played: `native/` is React Native's other half, and `__mocks__/` has a file for each package with one.
const { dirname } = require('node:path');
const { getAndroidPreset, getIOSPreset } = require('jest-expo/config');

const rootDir = dirname(__dirname);

const JS = '\\.m?[jt]sx?$';

// Nothing here has snapshots, and their reader is translated for both phones at the same moment, which can end a run.
const phone = ({ watchPlugins: _, snapshotResolver: __, ...preset }) => {
  const [, babel] = Object.entries(preset.transform).find(([, transform]) => transform[0] === 'babel-jest');
  return {
    ...preset,
    rootDir,
    roots: ['<rootDir>/phone'],
    testMatch: ['**/*.test.tsx'],
    // Node has no `import()` where Jest runs it; a phone's bundle has everything at hand as well.
    transform: {
      [JS]: ['babel-jest', { ...babel[1], plugins: ['@babel/transform-dynamic-import'] }],
      ...preset.transform,
    },
    transformIgnorePatterns: [],
    moduleFileExtensions: [...preset.moduleFileExtensions, 'mjs'],
    setupFilesAfterEnv: ['<rootDir>/phone/native/setUp.ts', '<rootDir>/phone/setUpPhone.ts'],
  };
};

/** @type {import('jest').Config} */
module.exports = {
  rootDir,
  globalSetup: '<rootDir>/phone/startSandbox.ts',
  testTimeout: 240_000,
  projects: [phone(getAndroidPreset()), phone(getIOSPreset())],
};
