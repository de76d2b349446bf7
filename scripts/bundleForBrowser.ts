import { build } from 'esbuild';

type Options = { isDevelopment?: boolean };

/** One script out of a file and all that it imports, as the browser's app would load them. Pictures are left out. */
export async function bundleForBrowser(file: string, { isDevelopment = false }: Options = {}) {
  const { outputFiles } = await build({
    entryPoints: [file],
    bundle: true,
    write: false,
    minify: !isDevelopment,
    format: 'iife',
    jsx: 'automatic',
    logLevel: 'error',
    alias: { 'react-native': 'react-native-web' },
    mainFields: ['browser', 'module', 'main'],
    resolveExtensions: ['.web.tsx', '.web.ts', '.web.js', '.tsx', '.ts', '.mjs', '.js', '.json'],
    loader: { '.png': 'empty', '.ttf': 'empty', '.js': 'jsx' },
    define: {
      __DEV__: String(isDevelopment),
      global: 'globalThis',
      'process.env.NODE_ENV': isDevelopment ? '"development"' : '"production"',
      'process.env': '{}',
    },
  });
  return outputFiles[0]?.text ?? '';
}
