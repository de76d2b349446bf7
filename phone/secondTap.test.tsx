/*
 * Checks when a second tap on the same spot is held back from a button that has just come there.
 * The first test walks through the whole app, and the others draw bare buttons inside `TapGround`.
 * `tapThere` plays a whole tap and asks who got it, while `tell` plays single steps with chosen
 * places and times. Every touch falls on `SPOT` unless a step says otherwise, so the buttons seem
 * to follow one another beneath one finger.
 */
import { expect, it, jest } from '@jest/globals';
import { render, screen } from '@testing-library/react-native/pure';
import { AccessibilityInfo, Platform, Pressable } from 'react-native';
import { TapGround } from '../src/platform/tapGround';
import { touch, viewOf } from './finger';
import { beginGiftCard, fill, see, tap } from './walk';

const SPOT = { x: 200, y: 800 };

/** Whether it is pressed, and not what lies around it. */
async function tapThere(name: string, at?: number) {
  const button = await screen.findByRole('button', { name, disabled: false });
  const view = viewOf(button);
  // False when something other than the button took the touch, or nothing did.
  return (await touch(view, { ...SPOT, at })) === view;
}

it('lets nobody buy a gift card by a second tap on the card that pays', async () => {
  await beginGiftCard();
  const first = performance.now();
  expect(await tapThere('Select', first)).toBe(true);
  // However long a busy machine takes to draw the page.
  expect(await tapThere('Continue', first + 500)).toBe(false);
  await fill('Amount, in dollars', '20');
  await tap('Continue');
  await see('Your funds have been added to your card.');
});

const draw = (name: string) => <Pressable key={name} accessibilityRole="button" accessibilityLabel={name} />;

type Moment = { pageY?: number; screenY?: number; timestamp?: number };

/** What the phone tells of a finger there, step by step. Answers whether somebody takes it before the button. */
async function tell(
  event: `on${string}`,
  name: string,
  { pageY = SPOT.y, screenY, timestamp = performance.now() }: Moment = {},
) {
  const button = viewOf(await screen.findByRole('button', { name }));
  const finger = { pageX: SPOT.x, pageY, screenY, timestamp };
  // `filter` and not `some`: each view on the path has to hear the event, even after one of them
  // has answered true.
  return button.path.filter(view => view.hear(event, finger, button)).length > 0;
}

it('knows where a tap on the bar of an iPhone’s keyboard was, which counts from its own corner', async () => {
  const { rerender } = render(<TapGround>{draw('Done')}</TapGround>);
  const onBar = { pageY: 22, screenY: 500 };
  await tell('onStartShouldSetResponderCapture', 'Done', onBar);
  await tell('onTouchEnd', 'Done', onBar);
  rerender(<TapGround>{draw('Place Order')}</TapGround>);
  // Here pageY is 800 and not 22, so only screenY shows that both taps were on the same spot.
  expect(await tell('onStartShouldSetResponderCapture', 'Place Order', { screenY: 500 })).toBe(true);
});

it('asks how long ago the finger went up, which may have lain there for a while', async () => {
  const now = performance.now();
  const { rerender } = render(<TapGround>{draw('Next')}</TapGround>);
  await tell('onStartShouldSetResponderCapture', 'Next', { timestamp: now });
  await tell('onTouchEnd', 'Next', { timestamp: now + 900 });
  rerender(<TapGround>{draw('Place Order')}</TapGround>);
  // This is 1500 ms after the first finger came down but only 600 ms after it went up, and the tap
  // is still held back.
  expect(await tell('onStartShouldSetResponderCapture', 'Place Order', { timestamp: now + 1500 })).toBe(true);
});

/** The finger moves on, and the list takes it over. An iPhone tells of its end all the same. */
async function scrollFrom(name: string) {
  await tell('onStartShouldSetResponderCapture', name);
  // The finger ends 60 higher than it began, which tells a scroll from a tap.
  await tell(Platform.OS === 'ios' ? 'onTouchEnd' : 'onTouchCancel', name, { pageY: SPOT.y - 60 });
}

it('lets everybody choose what has come to the spot by scrolling', async () => {
  // All three are there from the start and nothing is drawn anew, so only the finger's movement
  // can say that the spot has changed.
  render(<TapGround>{['Ketchup', 'Mustard', 'Onions'].map(draw)}</TapGround>);
  await scrollFrom('Ketchup');
  expect(await tapThere('Mustard')).toBe(true);
  await scrollFrom('Mustard');
  expect(await tapThere('Onions')).toBe(true);
});

it('holds up nobody to whom the phone reads aloud', async () => {
  jest.spyOn(AccessibilityInfo, 'isScreenReaderEnabled').mockResolvedValue(true);
  const names = ['No', 'Yes'];
  render(<TapGround>{names.map(draw)}</TapGround>);
  // The second tap follows at once on the same spot, which would otherwise be held back.
  for (const name of names) expect(await tapThere(name)).toBe(true);
});
