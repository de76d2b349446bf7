import { expect, it } from '@jest/globals';
import { viewOf } from './finger';
import { type Box, type Drawn, layOut, type Size } from './native/layout';
import { openApp, see, tap } from './walk';

/** The pages that a customer meets: what has to be in sight there, and the taps that lead on. */
const PAGES: [page: string, words: string | RegExp, ...taps: (string | RegExp)[]][] = [
  ['The first page', 'FIND A STORE', 'Sign In'],
  ['Notifications', 'Next', 'Next'],
  ['Home', 'Your points', 'REWARDS'],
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

const textOf = (part: Drawn | string): string =>
  typeof part === 'string' ? part : (part.props.placeholder ?? (part.children ?? []).map(textOf).join(''));

const inWords = ({ width, height }: Size) => `${Math.round(width)} × ${Math.round(height)}`;

const isMore = (one: Size, other: Size) => one.width > other.width + 1 || one.height > other.height + 1;

/** By an edge of the window, or of a view that lets nothing out. Whoever may scroll brings the rest of a list into sight. */
function isCutOff(box: Box, mayScroll: boolean) {
  let [canMoveAcross, canMoveDown] = [false, false];
  for (let { holder } = box; holder; { holder } = holder) {
    const { type, style, x, y, width, height } = holder;
    const isList = type === 'RCTScrollView';
    if (isList && mayScroll && style.flexDirection === 'row') canMoveAcross = true;
    else if (isList && mayScroll) canMoveDown = true;
    if (!isList && holder.holder && style.overflow !== 'hidden') continue;
    if (!canMoveAcross && (box.x < x - 1 || box.x + box.width > x + width + 1)) return true;
    if (!canMoveDown && (box.y < y - 1 || box.y + box.height > y + height + 1)) return true;
  }
  return false;
}

function findFault(box: Box) {
  const { type, props, style, words, width, height } = box;
  const isPicture = type.endsWith('Image');
  if ((!words && !isPicture) || (!width && !height)) return;
  const name = words ? `“${textOf(box)}”` : `The picture ${JSON.stringify(props.source)}`;
  // A size may also be a share, or left to the phone.
  const asked = { width: Number(style.width) || width, height: Number(style.height) || height };
  if (isPicture && (isMore(asked, box) || isMore(box, asked)))
    return `${name} asks for ${inWords(asked)} and has ${inWords(box)}`;
  if (words && !props.numberOfLines && isMore(words.need, words.room))
    return `${name} needs ${inWords(words.need)} and has ${inWords(words.room)}`;
  if (isCutOff(box, true)) return `${name}, ${inWords(box)} at ${Math.round(box.x)}, ${Math.round(box.y)}, is cut off`;
}

it('has room for all that it shows, from the first page to an order', async () => {
  const faults = new Map<string, string>();
  openApp();
  for (const [page, words, ...taps] of PAGES) {
    const { textContent } = viewOf(await see(words));
    const boxes = await layOut();
    const isInSight = boxes.some(box => box.words && textOf(box) === textContent && !isCutOff(box, false));
    if (!isInSight) faults.set(`“${textContent}” is out of sight`, page);
    // The page before lies beneath, with the same faults.
    for (const fault of boxes.map(findFault)) if (fault && !faults.has(fault)) faults.set(fault, page);
    for (const name of taps) await tap(name);
  }
  expect([...faults].map(([fault, page]) => `${page}: ${fault}`)).toEqual([]);
});
