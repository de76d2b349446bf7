/*
 * Walks from the first page to a placed order and measures each page: whether words and pictures
 * have the room they need, whether what matters is in sight, and whether the clock can be read.
 * `layOut` gives the drawn page as boxes that know their `holder`, and `findFault` and `isCutOff`
 * judge them one at a time. Faults gather in a map until the end, so a single run tells them all.
 * The last test puts one row to the same measure.
 */
import { expect, it, jest } from '@jest/globals';
import { cleanup, render, waitFor } from '@testing-library/react-native/pure';
import { NativeModules } from 'react-native';
import { viewOf } from './finger';
import { type Box, type Drawn, layOut, type Size } from './native/layout';
import { openApp, see, tap } from './walk';

/** The pages that a customer meets: what has to be in sight there, and the taps that lead on. */
const PAGES: [page: string, words: string | RegExp, ...taps: (string | RegExp)[]][] = [
  ['The first page', 'FIND A STORE', 'Sign In'],
  ['Notifications', 'Next', 'Next'],
  ['Home', 'Your points', 'Menu'],
  ['The side menu', 'Personal Info', 'Close'],
  ['Home again', 'Your points', 'REWARDS'],
  ['Rewards', 'Member Extras', 'SCAN'],
  ['Scan', 'Add a Gift Card', 'FUEL'],
  ['Fuel', 'Activate Pump in App', 'ORDER'],
  ['Order', /^Store Pick-up/, /^Store Pick-up/],
  ['Where are you?', 'Got It!', 'Got It!'],
  ['Stores', /^940 Linden Street/, /940 Linden Street/],
  ['Confirm Store', 'Confirm', 'Confirm'],
  ['Menu', 'Breakfast', 'Cold Drinks'],
  ['Cold Drinks', 'Cold Brew', 'Tropical Smoothie'],
  ['Tropical Smoothie', 'Add to Bag', 'Add to Bag'],
  ['Added to Your Bag', 'Go To Bag', 'Go To Bag'],
  ['Bag', 'Check Out', 'Check Out'],
  ['Last suggestions', 'Continue to Checkout', 'Continue to Checkout'],
  ['Checkout, the way', /^In-store Pickup/, 'In-store Pickup', 'Next'],
  ['Checkout, the payment', /^Pay In App/, 'Pay In App', 'Next'],
  ['Checkout, the time', /^ASAP/, /^ASAP - Ready by/, 'Next'],
  ['Checkout, the review', 'Place Order', 'Place Order'],
  ['Order Confirmed', 'Order Confirmed'],
];

/**
 * A placeholder goes before the children, so an input is known by it. Otherwise nested texts are
 * joined in their order, and a part with neither gives an empty text.
 */
const textOf = (part: Drawn | string): string =>
  typeof part === 'string' ? part : (part.props.placeholder ?? (part.children ?? []).map(textOf).join(''));

const inWords = ({ width, height }: Size) => `${Math.round(width)} × ${Math.round(height)}`;

/**
 * One unit is left for rounding: beside a width of 100, 101 isn't more, but 101.5 is.
 */
const isMore = (one: Size, other: Size) => one.width > other.width + 1 || one.height > other.height + 1;

/** By an edge of the window, or of a view that lets nothing out. Whoever may scroll brings the rest of a list into sight. */
function isCutOff(box: Box, mayScroll: boolean) {
  let [canMoveAcross, canMoveDown] = [false, false];
  for (let { holder } = box; holder; { holder } = holder) {
    const { type, style, x, y, width, height } = holder;
    const isList = type === 'RCTScrollView';
    // From a list outwards, its direction no longer counts. A box at 1200 in a list that runs down
    // passes a window 800 high, but still fails if it sticks out at the side.
    if (isList && mayScroll && style.flexDirection === 'row') canMoveAcross = true;
    else if (isList && mayScroll) canMoveDown = true;
    // Besides lists, only the outermost holder and those that hide their overflow can cut. What
    // stands out of any other is still seen.
    if (!isList && holder.holder && style.overflow !== 'hidden') continue;
    if (!canMoveAcross && (box.x < x - 1 || box.x + box.width > x + width + 1)) return true;
    if (!canMoveDown && (box.y < y - 1 || box.y + box.height > y + height + 1)) return true;
  }
  return false;
}

/**
 * Gives the first fault that it finds, or undefined. Boxes without words or a picture are passed
 * over, and so are those with neither width nor height.
 */
function findFault(box: Box) {
  const { type, props, style, words, width, height } = box;
  const isPicture = type.endsWith('Image');
  if ((!words && !isPicture) || (!width && !height)) return;
  const name = words ? `“${textOf(box)}”` : `The picture ${JSON.stringify(props.source)}`;
  // A size may also be a share, or left to the phone.
  const asked = { width: Number(style.width) || width, height: Number(style.height) || height };
  // A picture may be neither smaller nor larger than asked. For a share such as '50%', `asked`
  // holds the size that the box has, so no difference is found.
  if (isPicture && (isMore(asked, box) || isMore(box, asked)))
    return `${name} asks for ${inWords(asked)} and has ${inWords(box)}`;
  // Words with `numberOfLines` may be shortened, so a lack of room is no fault there.
  if (words && !props.numberOfLines && isMore(words.need, words.room))
    return `${name} needs ${inWords(words.need)} and has ${inWords(words.room)}`;
  if (isCutOff(box, true)) return `${name}, ${inWords(box)} at ${Math.round(box.x)}, ${Math.round(box.y)}, is cut off`;
}

/** Whether the phone's clock is as light as what lies beneath it, or as dark. */
function isClockLost(boxes: Box[]) {
  // Gathers the hex colors of the boxes that reach across the point 40 from the left and begin
  // within the top 10.
  const grounds = boxes.flatMap(({ style: { backgroundColor }, x, y, width }) => {
    const isBeneath = x <= 40 && x + width > 40 && y <= 10;
    return isBeneath && /^#/.test(String(backgroundColor)) ? [String(backgroundColor)] : [];
  });
  // The last ground counts, as the one on top, and none at all counts as black. '#FF8000' gives
  // 255, 128 and 0, which weigh 76.5 + 76.8 + 0 = 153.3, so it is light.
  const [red = 0, green = 0, blue = 0] = (grounds.at(-1)?.match(/\w\w/g) ?? []).map(part => Number.parseInt(part, 16));
  const isDark = red * 0.3 + green * 0.6 + blue * 0.1 < 128;
  // A dark ground needs 'light-content', a light one anything else. The clock is lost when the two
  // don't agree.
  return isDark !== (jest.mocked(NativeModules.StatusBarManager.setStyle).mock.lastCall?.[0] === 'light-content');
}

/** It changes once the page has come. */
const seeClock = () =>
  waitFor(
    async () => {
      // `waitFor` tries again as long as this throws, and each try measures the page anew.
      if (isClockLost(await layOut())) throw new Error('The clock can’t be read');
    },
    { timeout: 10_000 },
  );

it('has room for all that it shows, from the first page to an order', async () => {
  const faults = new Map<string, string>();
  openApp();
  for (const [page, words, ...taps] of PAGES) {
    const { textContent } = viewOf(await see(words));
    const boxes = await layOut();
    // Unlike in `findFault`, scrolling doesn't help here: the words have to be in sight as the
    // page stands.
    const isInSight = boxes.some(box => box.words && textOf(box) === textContent && !isCutOff(box, false));
    if (!isInSight) faults.set(`“${textContent}” is out of sight`, page);
    // Noted like the other faults instead of thrown, so the walk goes on to the next page.
    await seeClock().catch(({ message }) => faults.set(message, page));
    // The page before lies beneath, with the same faults.
    for (const fault of boxes.map(findFault)) if (fault && !faults.has(fault)) faults.set(fault, page);
    for (const name of taps) await tap(name);
  }
  expect([...faults].map(([fault, page]) => `${page}: ${fault}`)).toEqual([]);
});

it('shows the last digits of the card that pays, however long its name is', async () => {
  // The pure library doesn't clean up by itself, and the app of the test before would still be
  // drawn.
  cleanup();
  const { PayerRow } = await import('../src/pay/gift-cards/PayerRow');
  const card = { creditCardID: 5000, creditCardDesc: 'Work, weekends, weddings', creditCardNumber: '4242' };
  render(<PayerRow label="Reload using" card={card} invitation="" onPress={() => {}} />);
  const digits = (await layOut()).filter(box => box.words && textOf(box) === 'xx4242');
  // Says two things at once: the digits are drawn exactly once, and nothing is wrong with them.
  // Were they missing, the list would be empty and the test would fail.
  expect(digits.map(findFault)).toEqual([undefined]);
});
