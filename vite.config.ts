import { defineConfig } from 'vite';

/** The pages in bin/ are copied as they are and load the game script under its fixed name. */
export default defineConfig({
  base: './',
  publicDir: 'bin',
  build: {
    target: 'es2022',
    outDir: 'dist',
    chunkSizeWarningLimit: 4000,
    rolldownOptions: {
      input: { game: 'src/start/main.ts', 'debug/Main': 'src/start/debug.ts' },
      output: {
        entryFileNames: 'js/[name].js',
        chunkFileNames: 'js/[name]-[hash].js',
        assetFileNames: 'js/[name]-[hash][extname]',
      },
    },
  },
});
