import { playwright } from '@vitest/browser-playwright';
import { defineConfig } from 'vitest/config';
import { BaseSequencer, type TestSpecification } from 'vitest/node';
import { chromiumArgs, findChromium } from './tools/chromium.ts';

// The same days and hours, wherever the tests run.
process.env.TZ = 'UTC';

const folders = '{src,art,server,tools,test}';

/** Those that open everything take longest, so that all others run beside them. */
class LongestFirst extends BaseSequencer {
  override async sort(files: TestSpecification[]): Promise<TestSpecification[]> {
    const isLong = ({ moduleId }: TestSpecification) => Number(moduleId.includes('/test/'));
    return (await super.sort(files)).sort((a, b) => isLong(b) - isLong(a));
  }
}

const inBrowser = () => ({
  test: {
    name: 'browser',
    include: [`${folders}/**/*.browser.test.ts`],
    browser: {
      enabled: true,
      headless: true,
      screenshotFailures: false,
      viewport: { width: 720, height: 1280 },
      provider: playwright({ launchOptions: { executablePath: findChromium(), args: chromiumArgs } }),
      instances: [{ browser: 'chromium' }],
    },
  },
});

export default defineConfig({
  test: {
    sequence: { sequencer: LongestFirst },
    silent: 'passed-only',
    experimental: { fsModuleCache: true, fsModuleCachePath: '.cache/modules' },
    projects: [
      {
        test: {
          name: 'node',
          include: [`${folders}/**/*.test.{ts,tsx}`],
          exclude: ['**/*.browser.test.ts'],
          environment: 'node',
          // So that their pages open at any time.
          env: { EVENTS: 'all' },
          pool: 'threads',
          // Pictures are drawn when a test first asks for them, and machines may be busy.
          testTimeout: 90_000,
          hookTimeout: 30_000,
        },
      },
      ...(process.env.WITHOUT_BROWSER ? [] : [inBrowser()]),
    ],
  },
});
