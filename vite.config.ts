import { readFileSync } from 'node:fs';
import { defineConfig } from 'vite';
import pkg from './package.json' with { type: 'json' };

/** For trying out, against the local servers. */
const trial = {
  SHOW_DEBUG_LOGIN: true,
  GLOBAL_SHOW_IP: true,
  GLOBAL_NOTICE_QUERY: 'game/notice.php',
  GLOBAL_AGE_QUERY: 'game/age.php',
  GLOBAL_USRE_AGGREMENT: 'game/agreement.php',
  GLOBAL_HERO_COMMENT: 'game/',
};

/** What the client knows of its build: see src/platform/build.ts. The setting BUILD names a JSON file with more. */
function settings(mode: string): object {
  const own = process.env.BUILD ? JSON.parse(readFileSync(process.env.BUILD, 'utf8')) : {};
  const global = mode === 'development' ? trial : {};
  return { ...own, global: { ...global, ...own.global } };
}

const features = 'src/(?:start/allFeatures\\.ts|game/(?!login|servers|gallery)[^/]+/(?!ways)|minigames/inspection/[^/]+$)';
/** Each in a part of its own. */
const games = 'src/minigames/(?!hub/|inspection/[^/]+$)';
/** Of the hosts, one is needed; the publishers come together. */
const adapters = 'src/platform/(?:hosts|publishers)/';
const tools = 'src/(?:start/(?:debug|byHand|main)\\.ts|game/gallery/)|/ways\\.ts';

/** The pages in bin/ are copied as they are and load the game script under its fixed name. */
export default defineConfig(({ mode }) => ({
  base: './',
  publicDir: 'bin',
  define: { BUILD: JSON.stringify(settings(mode)) },
  plugins: [
    {
      name: 'version',
      generateBundle() {
        this.emitFile({ type: 'asset', fileName: 'version.json', source: JSON.stringify({ version: pkg.version }) });
      },
    },
    {
      // What the client begins with is asked for together with it, not after it.
      name: 'runtime at once',
      generateBundle(_, bundle) {
        const runtime = Object.keys(bundle).find(name => name.includes('rolldown-runtime'));
        const game = bundle['js/game.js'];
        if (runtime && game.type === 'chunk') game.code += `import './${runtime.replace('js/', '')}';\n`;
      },
    },
  ],
  build: {
    target: 'es2022',
    outDir: 'dist',
    chunkSizeWarningLimit: 4000,
    rolldownOptions: {
      preserveEntrySignatures: 'strict',
      input: { game: 'src/start/main.ts', 'debug/Main': 'src/start/debug.ts' },
      output: {
        entryFileNames: 'js/[name].js',
        chunkFileNames: 'js/[name]-[hash].js',
        assetFileNames: 'js/[name]-[hash][extname]',
        // The pages ask for the entry under a new address each time: nothing else may import it, or all would exist twice.
        codeSplitting: {
          groups: [
            // The way to the login, with all that it imports; the features come while the player is there.
            { name: 'client', test: new RegExp(`^(?!.*(?:${tools}|${features}|${games}|${adapters}))`), priority: 1 },
            { name: 'features', test: new RegExp(features) },
            { name: 'publishers', test: /src\/platform\/publishers\// },
          ],
        },
      },
    },
  },
}));
