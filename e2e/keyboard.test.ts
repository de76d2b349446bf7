/*
 * Checks in one run that the keyboard reaches what a finger would: End scrolls a page the test
 * hasn't focused, the arrows move the choice among radio buttons, and Escape raises a question
 * that Tab and Enter can answer.
 */
import { expect, it } from 'vitest';
import { onTop, press } from './inUse';
import { openApp } from './openApp';
import { signIn } from './signIn';

it('scrolls a page as soon as it is there, and chooses how to pay with the arrows', async () => {
  const { page } = await openApp();
  await signIn(page);
  await page.getByRole('button', { name: 'Spend your points' }).waitFor();
  await page.keyboard.press('End');
  const greeting = page.getByText('Good morning, Ann!');
  // A bottom edge below 0 means that the greeting has gone past the top of the window.
  await expect.poll(() => greeting.evaluate(text => text.getBoundingClientRect().bottom)).toBeLessThan(0);

  await press(page, 'Menu');
  await press(page, 'Payment Methods');
  await press(page, 'Edit Default Payment');
  const way = (name: string | RegExp) => onTop(page.getByRole('radio', { name }));
  await way(/^Road trips/).focus();
  await page.keyboard.press('ArrowDown');
  await expect.poll(() => way(/^From Dad/).isChecked()).toBe(true);
  await page.keyboard.press('Escape');
  // The question has the keyboard, and gives it back.
  await page.getByRole('dialog', { name: 'Save changes?' }).waitFor();
  await page.keyboard.press('Tab');
  await page.keyboard.press('Tab');
  await page.keyboard.press('Enter');
  await page.getByRole('button', { name: 'Edit Default Payment' }).waitFor();
});
