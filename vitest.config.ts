import { defineConfig } from 'vitest/config';

export default defineConfig({
  test: {
    include: ['{src,art,server,tools,test}/**/*.test.{ts,tsx}'],
    exclude: ['**/*.browser.test.ts'],
    environment: 'node',
    pool: 'threads',
    isolate: true,
  },
});
