/*
 * Drives the item screens in a browser: a sandwich, a combo and a burger are made step by step,
 * and items are opened while requests fail or lag. The tests open the menu, pick an item by
 * category and name, then move on with helpers that tap again until the page shows the result. The
 * combo and burger tests end at addToBag, which catches the outgoing request, so the defaults and
 * choices seen on the screen are also checked in the data sent. Locators are narrowed to what is
 * visible, because screens beneath the current one can hold the same rows and headings.
 */
import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { findFaults } from './findFaults';
import { expectIdle, goBack, onTop, press } from './inUse';
import { openMenu } from './openMenu';

/**
 * The test id must match in full, and a selected row has another id: "lettuce" turns into
 * "lettuce_selected". Looking for one or the other therefore tells the state of the row.
 */
const row = (page: Page, id: string) => page.getByTestId(`menu_item_cell_${id}`).filter({ visible: true });
const heading = (page: Page, name: string) =>
  page.getByRole('heading', { name, exact: true }).filter({ visible: true });

/** On the screen that is shown, not on one beneath it. */
const pressText = (page: Page, text: string) =>
  onTop(page.getByText(text, { exact: true }).filter({ visible: true })).click();

async function openItem(page: Page, category: string, name: string) {
  await page.getByTestId(`menu_tile_${category}`).click();
  await pressText(page, name);
}

/** A tap that follows another one too soon isn't taken: then it is repeated. */
const repeat = (tap: () => Promise<void>, isTaken: () => Promise<boolean>) =>
  expect
    .poll(
      async () => {
        // Polling runs this whole function again, so a round taps first and looks second. A tap
        // that takes effect late is followed by another about 700 ms later, which is why tapUntil
        // guards its tap.
        await tap();
        // The checks passed in look at once and don't wait; a result that isn't there yet counts
        // as not taken.
        return isTaken();
      },
      { interval: 700 },
    )
    .toBe(true);

const tapUntil = (page: Page, id: string, isTaken: () => Promise<boolean>) =>
  repeat(async () => {
    // Once a choice is taken, the row with this id may be gone, replaced by its selected twin or
    // by the next step. Without this check the repeated click would wait for a row that doesn't
    // come back.
    if (await row(page, id).isVisible()) await row(page, id).click();
  }, isTaken);

async function choose(page: Page, ...ids: string[]) {
  // One after the other: a row must show as selected before the next is tapped, so that a tap lost
  // for following too soon is made up for at its own row.
  for (const id of ids) await tapUntil(page, id, () => row(page, `${id}_selected`).isVisible());
}

/** A single choice leads on by itself. */
const answer = (page: Page, id: string, nextStep: string) =>
  tapUntil(page, id, () => heading(page, nextStep).isVisible());

const goOn = (page: Page, nextStep: string) =>
  repeat(
    () => press(page, 'Next'),
    () => heading(page, nextStep).isVisible(),
  );

async function closeDialog(page: Page) {
  await press(page, 'OK');
  // Waits until the dialog has left the document, so that the next tap can't fall on it while it
  // closes.
  await page.getByRole('dialog').waitFor({ state: 'detached' });
}

/** Goes back while the next step is only just coming. */
const answerAndGoBack = (page: Page, id: string) =>
  row(page, id).evaluate(async answer => {
    // This runs inside the page, since a round trip from the test for each look could miss the
    // moment at which the row starts to move.
    const { x } = answer.getBoundingClientRect();
    (answer as HTMLElement).click();
    // Looks once a frame and ends with the first change of the left edge, that is, when the step
    // begins to slide. It relies on the click moving the row; a row that stays put would keep the
    // loop going.
    while (answer.getBoundingClientRect().x === x) await new Promise(requestAnimationFrame);
    window.dispatchEvent(new KeyboardEvent('keydown', { key: 'Escape' }));
  });

/**
 * The shape repeats itself: a combo is a line whose comboMenuItems are lines again, one for each
 * part chosen.
 */
type SentLine = {
  menuItemUUID: string;
  productGroupUUID?: string;
  menuItemQuantity: number;
  menuItemDetails: { condimentUUID: string; parentCondimentUUID?: string }[];
  comboMenuItems: SentLine[];
};

/** An item with what it is made of: "mayonnaise/mayonnaise-light" is a choice of a condiment. */
const readLine = ({ menuItemUUID, menuItemDetails }: SentLine) => [
  menuItemUUID,
  ...menuItemDetails.map(({ condimentUUID, parentCondimentUUID }) =>
    [parentCondimentUUID, condimentUUID].filter(Boolean).join('/'),
  ),
];

/** Presses the button, and reads the line that goes out. */
async function addToBag(page: Page): Promise<SentLine> {
  // Address and method must both match, so that a mere read of the bag isn't taken for the adding.
  const isAdd = (request: { url: () => string; method: () => string }) =>
    request.url().endsWith('/v6/orders/bag') && request.method() === 'POST';
  // The wait is set up together with the press, not after it; a request that goes out quickly
  // would otherwise be missed.
  const [request] = await Promise.all([page.waitForRequest(isAdd), press(page, 'Add to Bag')]);
  return request.postDataJSON().menuItems[0];
}

it('makes a sandwich the customer’s own, step by step', async () => {
  const { page } = await openMenu();
  await openItem(page, 'Sandwiches & Salads', 'Club');
  await heading(page, 'Club').waitFor();
  await page.getByText('375 cal').waitFor();
  await page.getByTestId('close_button').filter({ visible: true }).waitFor();
  expect(await findFaults(page)).toEqual([]);

  await answer(page, 'lettuce-wrap', 'Toppings');
  // Nobody has tapped lettuce: it comes selected with the Club.
  await row(page, 'lettuce_selected').waitFor();
  // These six come on top of the lettuce, and of the tomato that the combo test shows a Club to
  // carry as well. One more, the crispy onions, is then refused.
  await choose(page, 'red-onion', 'cucumber', 'pickles', 'black-olives', 'bell-pepper', 'jalapenos');
  // A refused row doesn't become selected, so the message is the sign that the tap was taken.
  await tapUntil(page, 'crispy-onions', () => page.getByText('Bummer!').isVisible());
  await page.getByText("You've reached the maximum number of selections.").waitFor();
  await closeDialog(page);
  // The other way round: tapping a selected topping takes it off, and the row with the plain id
  // comes back.
  await tapUntil(page, 'lettuce_selected', () => row(page, 'lettuce').isVisible());

  await goOn(page, 'Sauces');
  await goOn(page, 'Extras');
  await row(page, 'avocado').waitFor();
  // There is no bread to toast.
  expect(await row(page, 'garlic-butter-toast').count()).toBe(0);
  await page.getByText('Quantity: 1').waitFor();

  // From Extras back to the first question, in reverse order. Each heading is awaited before the
  // next step back.
  for (const name of ['Sauces', 'Toppings', 'Bread']) {
    await goBack(page);
    await heading(page, name).waitFor();
  }
  // A trial click taps nothing, but waits until the row is visible and has stopped moving. The
  // edge measured next is thus the one at rest.
  await row(page, 'lettuce-wrap').click({ trial: true });
  const findEdge = async () => (await row(page, 'lettuce-wrap').boundingBox())?.x;
  const atRest = await findEdge();
  await answerAndGoBack(page, 'lettuce-wrap');
  // The step that had begun to come must be undone completely, with the row back at the same left
  // edge.
  await expect.poll(findEdge).toBe(atRest);
  await expectIdle(page);
});

it('orders a combo of all that can be chosen, choice by choice', async () => {
  const { page } = await openMenu();
  await openItem(page, 'Combos', 'Lunch Trio');
  await page.getByText('Still to choose: Sandwich, Side, Drink').waitFor();
  expect(await findFaults(page)).toEqual([]);

  await page.getByTestId('select_combo_item_bttn_lunch-trio-sandwich').click();
  await pressText(page, 'Club');
  await answer(page, 'sourdough', 'Toppings');
  await choose(page, 'pickles');
  await goOn(page, 'Sauces');
  // Unlike the lettuce, a selected sauce with choices of its own opens a dialog when tapped. The
  // choice made there goes out as "mayonnaise/mayonnaise-light".
  await tapUntil(page, 'mayonnaise_selected', () => page.getByRole('dialog').isVisible());
  await row(page, 'mayonnaise-light').click();
  await press(page, 'Save');
  await row(page, 'mayonnaise_selected').getByText('Light').waitFor();
  await goOn(page, 'Extras');
  await choose(page, 'extra-bacon');
  await press(page, 'Add to Combo');

  await page.getByTestId('select_combo_item_bttn_lunch-trio-side').click();
  await pressText(page, 'Beef Chili');
  await press(page, 'Add to Combo');

  await page.getByTestId('select_combo_item_bttn_lunch-trio-drink').click();
  await pressText(page, 'Fountain Drink');
  await answer(page, 'large', 'Flavor');
  await answer(page, 'root-beer', 'Ice');
  // Back out of the drink: the last question is asked again.
  await goBack(page);
  // Replaces the root beer: the line sent must name cherry-fizz and nothing of the first answer.
  await answer(page, 'cherry-fizz', 'Ice');
  // No further question follows the ice, so the button that ends the drink is awaited in place of
  // a heading.
  await tapUntil(page, 'no-ice', () => page.getByText('Add to Combo').isVisible());
  await press(page, 'Add to Combo');

  const { menuItemUUID, comboMenuItems } = await addToBag(page);
  // The order is that of the data, not of the taps: sourdough was chosen first and stands last.
  // The drink's own id joins size and flavor, and both follow once more as choices.
  expect([menuItemUUID, ...comboMenuItems.map(readLine)]).toEqual([
    'lunch-trio',
    ['club', 'lettuce', 'tomato', 'pickles', 'mayonnaise/mayonnaise-light', 'extra-bacon', 'sourdough'],
    ['beef-chili'],
    ['large-cherry-fizz', 'large', 'cherry-fizz', 'no-ice'],
  ]);
  await expectIdle(page);
});

it('takes a burger as it comes, three times', async () => {
  const { page } = await openMenu();
  await openItem(page, 'Burgers & More', 'Porch Light Burger');
  await page.getByText('Comes with:').waitFor();
  await press(page, "I'll Take It");
  await heading(page, 'Extras').waitFor();
  await page.getByRole('button', { name: 'Quantity: 1' }).click();
  await page.getByRole('option', { name: '3' }).click();
  const line = await addToBag(page);
  // Nothing was chosen, yet the line spells out what the burger comes with. Three burgers are one
  // line with quantity 3.
  expect([line.menuItemQuantity, ...readLine(line)]).toEqual([
    3,
    'porch-light-burger',
    'sesame-bun',
    'well-done',
    'american',
    'lettuce',
    'tomato',
    'pickles',
    'ketchup/ketchup-regular',
  ]);
});

it('says what stands in the way of an item, and counts by itself when nobody answers', async () => {
  const { page, sandbox } = await openMenu();
  await sandbox.fail({ path: '/mobile/api/v1/store/*', status: 204 });
  await openItem(page, 'Sandwiches & Salads', 'Club');
  await page.getByText('This item is unavailable right now. Select a new item to continue').waitFor();
  await closeDialog(page);
  // Dropped many times over, because a browser repeats a broken request by itself and could
  // otherwise get through.
  await sandbox.fail({ path: '/mobile/api/v1/store/*', drop: true, times: 20 });
  await pressText(page, 'Club');
  await page.getByRole('dialog').waitFor();
  await sandbox.endFailures();
  await closeDialog(page);
  await expectIdle(page);

  // Nobody has to wait for an item.
  await sandbox.fail({ path: '/mobile/api/v1/store/*', delayMs: 10_000 });
  await pressText(page, 'Club');
  await page.getByRole('progressbar').waitFor();
  // The progress bar was seen first, so this falls within the ten seconds in which the answer is
  // still out.
  await page.keyboard.press('Escape');
  await expectIdle(page);

  await openItem(page, 'Sandwiches & Salads', 'Club');
  await page.getByText('375 cal').waitFor();
  // Set after the item has loaded, so it is the later requests that lag. The count must go from
  // 375 to 585 with the sourdough, and to 590 with the cucumber.
  await sandbox.fail({ path: '/mobile/api/v1/store/*', delayMs: 2000, times: 20 });
  await answer(page, 'sourdough', 'Toppings');
  await page.getByText('585 cal').waitFor();
  await choose(page, 'cucumber');
  await page.getByText('590 cal').waitFor();
});
