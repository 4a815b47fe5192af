import type { Page, Request } from 'playwright';

/** Gives a function that waits until the page has had nothing to load for a moment. */
export function quietOf(page: Page): () => Promise<void> {
  const loading = new Set<Request>();
  page.on('request', request => loading.add(request));
  page.on('requestfinished', request => loading.delete(request));
  page.on('requestfailed', request => loading.delete(request));
  return async () => {
    do await page.waitForTimeout(700);
    while (loading.size > 0);
  };
}
