import axe from 'axe-core';
import type { Frame, Page } from 'playwright-core';

/** What keeps people from using an area, each fault with where it is. */
export async function findFaults(page: Page | Frame, area = 'body') {
  // Half a megabyte, which takes longer than the search itself.
  if (!(await page.evaluate(() => 'axe' in window))) await page.evaluate(axe.source);
  return page.evaluate<string[]>(`axe.run('${area}').then(({ violations }) =>
    violations
      .filter(({ impact }) => ['serious', 'critical'].includes(impact))
      .flatMap(({ id, nodes }) => nodes.map(({ target }) => id + ': ' + target)))`);
}
