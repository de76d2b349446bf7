/*
 * Checks three things about scrolling: that a page with a small header scrolls as far as it can by
 * itself, that a quick flick turns a carousel by one page, and that a list takes the finger from a
 * button only during a drag of its own. The first test replaces the frame callbacks and the
 * commands to native views, and a timer then plays each frame. The other two ask the drawn views
 * directly, through their props and handlers.
 */
import { expect, it, jest } from '@jest/globals';
import { render, screen, waitFor } from '@testing-library/react-native/pure';
import { Platform, ScrollView, StyleSheet, Text } from 'react-native';
import { Provider } from 'react-redux';
import { store } from '../src/appStore';
import { CarouselWithDots } from '../src/common/pictures/CarouselWithDots';
import { ItemPage, ItemScroll } from '../src/order/item-customization/ItemPage';
import { viewOf } from './finger';
import { NativeView } from './native/views';

const FRAME_MS = 16;

/** Does all that views were told before it lays out what was drawn since the last frame. */
function playFrames() {
  // Both lists hold what was asked for since the last frame, so nothing scrolls or runs at the
  // moment of the call.
  const told: (() => void)[] = [];
  const awaited: FrameRequestCallback[] = [];
  let [height, scrolled] = [0, 0];
  jest.spyOn(globalThis, 'requestAnimationFrame').mockImplementation(run => awaited.push(run));
  jest.spyOn(globalThis, 'cancelAnimationFrame').mockImplementation(() => {});
  jest.spyOn(NativeView.prototype, 'obey').mockImplementation((command, [, y]) => {
    if (command === 'scrollTo') told.push(() => (scrolled = Math.min(Number(y), height)));
  });
  const playFrame = () => {
    // Scrolls come before the new height is measured. One that was told too early is cut to the
    // old height, at first 0, and the wait for `scrolled` to reach `height` then fails.
    for (const scroll of told.splice(0)) scroll();
    const content = viewOf(screen.getByText('Toppings')).parentElement;
    const page = content?.parentElement;
    const { minHeight } = StyleSheet.flatten(content?.props.style) ?? {};
    // A minHeight of 700 on a page of 600 leaves 100 to scroll. Without a minHeight this is NaN,
    // which is not greater than 0, so the test waits on.
    height = Math.max(Number(minHeight) - (page?.size.height ?? 0), 0);
    // `splice(0)` empties the list before the callbacks run, so one that asks for another frame
    // gets it in the next.
    for (const run of awaited.splice(0)) run(performance.now());
  };
  setInterval(playFrame, FRAME_MS);
  return () => ({ scrolled, height });
}

const onAndroid = Platform.OS === 'android' ? it : it.skip;

onAndroid('begins a further step of an item below its picture, however short it is', async () => {
  const look = playFrames();
  render(
    <ItemPage title={<Text>Club</Text>} onClose={() => {}}>
      <ItemScroll hasSmallHeader>
        <Text>Toppings</Text>
      </ItemScroll>
    </ItemPage>,
    { wrapper: ({ children }) => <Provider store={store}>{children}</Provider> },
  );
  await waitFor(() => expect(look().height).toBeGreaterThan(0));
  await waitFor(() => expect(look().scrolled).toBeCloseTo(look().height));
});

/** To which slide a quick finger brings a list that it lets go of between two, by the phones' own rule. */
function findSlideAfterFlick({ props }: NativeView, letGoAt: number, wouldGlideTo: number) {
  // With an interval of 300, a finger that lets go at 90 comes to slide 1, but a glide to 800
  // would end at slide 3.
  const target = Reflect.get(props, 'disableIntervalMomentum') ? letGoAt : wouldGlideTo;
  return Math.ceil(target / Reflect.get(props, 'snapToInterval'));
}

it('turns one page of a carousel, however quick the finger', () => {
  const pages = ['Lunch', 'Coffee', 'Donuts', 'Fuel'];
  render(<CarouselWithDots data={pages} renderItem={name => <Text>{name}</Text>} itemWidth={300} testID="pages" />);
  expect(findSlideAfterFlick(viewOf(screen.getByTestId('pages')), 90, 800)).toBe(1);
});

it('takes a finger from a button only for a scroll that the finger began', () => {
  render(
    <ScrollView testID="page">
      <ScrollView horizontal testID="campaigns" />
    </ScrollView>,
  );
  const [page, campaigns] = ['page', 'campaigns'].map(id => viewOf(screen.getByTestId(id)));
  const takesFinger = (moved = page) => Boolean(page?.hear('onScrollShouldSetResponder', {}, moved));
  page?.hear('onTouchStart', {});
  expect(takesFinger()).toBe(false);
  page?.hear('onScrollBeginDrag', {});
  expect(takesFinger(campaigns)).toBe(false);
  expect(takesFinger()).toBe(true);
  // The phone may have broken the drag off, and tells nobody.
  page?.hear('onTouchStart', {});
  // No end of the drag was told in between, so the new touch alone has to make the page forget it.
  expect(takesFinger()).toBe(false);
});
