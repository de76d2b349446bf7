import { expect, it } from 'vitest';
import { openApp } from './openApp';

it.each(['android', 'ios'] as const)('starts red on %s, then shows the signed-out home', async os => {
  const { page } = await openApp({ os });

  await page.getByText('Welcome to Ruvo').waitFor();
  expect(page.url()).toContain('/app/');
});
