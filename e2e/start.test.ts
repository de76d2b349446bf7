import { expect, it } from 'vitest';
import { openApp } from './openApp';

const RED = 'rgb(189, 44, 51)';

/** Notes in the page what colour the start-up view had, since it is gone before anybody could ask. */
function noteStartUp() {
  const look = () => {
    const startUp = document.querySelector('[role=progressbar]');
    if (startUp) document.documentElement.dataset.startUp ??= getComputedStyle(startUp).backgroundColor;
  };
  new MutationObserver(look).observe(document, { childList: true, subtree: true });
}

it.each(['android', 'ios'] as const)('starts red on %s, then shows the signed-out home', async os => {
  const { page } = await openApp({ os });
  await page.addInitScript(noteStartUp);
  await page.reload();

  await page.getByText('Welcome to Ruvo').waitFor();
  expect(await page.locator('html').getAttribute('data-start-up')).toBe(RED);
});
