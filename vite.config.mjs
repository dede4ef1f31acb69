import { resolve } from 'node:path';
import { transformAsync } from '@babel/core';
import react from '@vitejs/plugin-react';
import { defineConfig } from 'vite';

// Phones get the same compiler through their own bundler.
const reactCompiler = {
  name: 'react-compiler',
  enforce: 'pre',
  transform: {
    filter: { id: /\/(src|gallery)\/[^?]*\.tsx?$/ },
    handler: async (code, id) => {
      const [filename] = id.split('?');
      const plugins = filename.endsWith('x') ? ['typescript', 'jsx'] : ['typescript'];
      return transformAsync(code, {
        filename,
        babelrc: false,
        configFile: false,
        sourceMaps: true,
        parserOpts: { plugins },
        plugins: ['babel-plugin-react-compiler'],
      });
    },
  },
};

/**
 * Chromium compiles such files whole, aside from the page, rather than function by function while the app
 * starts. It has to be their first line, and comes last because Vite writes a line of its own before.
 */
const compileAhead = {
  name: 'compile-ahead',
  generateBundle: {
    order: 'post',
    handler: (_options, bundle) => {
      for (const file of Object.values(bundle)) {
        if (file.type === 'chunk') file.code = `//# allFunctionsCalledOnLoad\n${file.code}`;
      }
    },
  },
};

/** The gallery shows the app's components on the app's own page. */
const pageOf = (entry) => ({
  name: 'page-entry',
  transformIndexHtml: {
    order: 'pre',
    handler: (html) => html.replace('src/app/entry.ts', entry),
  },
});

/**
 * Builds and serves the browser's side of the app; phones have Metro. It is for trying the app, so it
 * knows the sandbox only, whatever backend is named for phones.
 */
export default defineConfig(({ mode }) => ({
  root: import.meta.dirname,
  plugins: [
    reactCompiler,
    react(),
    compileAhead,
    pageOf(process.env.PAGE_ENTRY ?? 'src/app/entry.ts'),
  ],
  resolve: {
    extensions: ['.web.tsx', '.web.ts', '.web.js', '.tsx', '.ts', '.mjs', '.js', '.jsx', '.json'],
    alias: [
      { find: /^react-native$/, replacement: 'react-native-web' },
      { find: /^@\//, replacement: `${resolve(import.meta.dirname, 'src')}/` },
    ],
  },
  define: {
    __DEV__: JSON.stringify(mode === 'development'),
    'process.env': '{}',
    'process.env.EXPO_PUBLIC_SANDBOX_URL': JSON.stringify(
      process.env.EXPO_PUBLIC_SANDBOX_URL ?? '',
    ),
    global: 'globalThis',
  },
  // Bundled ahead, it would come without its files for browsers.
  optimizeDeps: { exclude: ['expo-linear-gradient'] },
  build: {
    target: 'es2022',
    chunkSizeWarningLimit: 1000,
    // Some packages for phones come with their JSX as written.
    rolldownOptions: {
      moduleTypes: { '.js': 'jsx' },
      // The app starts with these files. React and the styles make errors while they load; apart from
      // the app, they don't have a debugger read all of it to say where.
      output: {
        codeSplitting: {
          groups: [
            { name: 'react', test: /platform\/registerApp/, priority: 3 },
            {
              name: 'styles',
              test: /react-native-web\/dist\/exports\/StyleSheet\//,
              priority: 2,
            },
            { name: 'app', test: /src\/app\/entry/, priority: 1 },
          ],
        },
      },
    },
  },
}));
