const { dirname, join } = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');

// Exports are read at the place that uses them all the same; without it each module carries a getter an export.
process.env.EXPO_UNSTABLE_LIVE_BINDINGS = 'false';

const config = getDefaultConfig(__dirname);

// A module runs when it is first used, not when its importer loads: the route table names every screen, and a screen
// costs nothing until its first visit.
config.transformer.getTransformOptions = async (_entries, { platform }) => ({
  transform: { experimentalImportSupport: platform === 'web', inlineRequires: true },
});

// One file in place of two hundred: each module costs the start a little.
const rxjs = join(dirname(require.resolve('rxjs/package.json')), 'dist/bundles/rxjs.umd.js');
config.resolver.resolveRequest = (context, name, platform) =>
  name === 'rxjs' ? { type: 'sourceFile', filePath: rxjs } : context.resolveRequest(context, name, platform);

// What a browser draws every screen with runs first, while it still reads the app: see `scripts/splitStart.ts`.
const drawing = ['AppRegistry', 'View', 'Text', 'Image', 'Pressable', 'ScrollView'].map(name =>
  join(dirname(require.resolve('react-native-web/package.json')), `dist/exports/${name}/index.js`),
);
const { getModulesRunBeforeMainModule } = config.serializer;
config.serializer.getModulesRunBeforeMainModule = entry => [
  ...getModulesRunBeforeMainModule(entry),
  require.resolve('react-dom/client'),
  ...drawing,
];

module.exports = config;
