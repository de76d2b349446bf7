/*
 * Checks the room that screens leave for the phone's own bars and the keyboard, and how a few
 * components fit the window. Each test draws its parts alone, with insets given by hand where they
 * matter, and reads the result from the props or the JSON of what is drawn. `moveKeyboard` and
 * `Dimensions.set` change state that outlives a test, whereas the drawn tree goes after each one.
 */
import { afterEach, expect, it, jest } from '@jest/globals';
import { act, cleanup, render, screen } from '@testing-library/react-native/pure';
import { Dimensions, InputAccessoryView, Keyboard, StyleSheet, Text, TextInput } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { RewardsCard } from '../src/common/cards/RewardsCard';
import { AnimatedTextInput } from '../src/common/fields/AnimatedTextInput';
import { CustomKeyboardAwareScrollView } from '../src/common/fields/CustomKeyboardAwareScrollView';
import { NumberInput } from '../src/common/fields/NumberInput';
import { getRoomHeight } from '../src/foundation/layout';
import { OneTimeCode } from '../src/pay/passcode/OneTimeCode';
import { phone } from '../src/platform/phone';
import { SafeScreenWrapper } from '../src/platform/safeScreen';
import { SheetPicker } from '../src/platform/sheetPicker';
import { moveKeyboard } from './native/keyboard';
import { tap } from './walk';

afterEach(cleanup);

const window = Dimensions.get('window');

/** What the app leaves free below itself, on a phone whose own bar takes this much. */
function openAbove(bottom: number) {
  const metrics = { frame: { x: 0, y: 0, ...window }, insets: { top: 24, left: 0, right: 0, bottom } };
  render(
    <SafeAreaProvider initialMetrics={metrics}>
      <SafeScreenWrapper>
        <CustomKeyboardAwareScrollView>
          <Text>Ruvo</Text>
        </CustomKeyboardAwareScrollView>
      </SafeScreenWrapper>
    </SafeAreaProvider>,
  );
  // A function, so that the same tree can be read again after each move of the keyboard.
  return () => {
    let room = 0;
    for (let view = screen.getByText('Ruvo').parent; view; view = view.parent) {
      // The largest padding on the way up to the root, not the sum: room made twice would not show
      // here.
      room = Math.max(room, StyleSheet.flatten(view.props.style)?.paddingBottom ?? 0);
    }
    return room;
  };
}

const isAndroid = phone.os === 'android';

// Each row has the bar's name, its height and the room expected while no keyboard is up. On
// Android 48 counts and 24 does not.
it.each([
  ['buttons', 48, isAndroid ? 48 : 0],
  ['the line for gestures', 24, 0],
])('keeps clear of Android’s own bar with %s, and of the keyboard', async (_, bottom, room) => {
  const left = openAbove(bottom);
  expect(left()).toBe(room);
  await act(async () => moveKeyboard(true, 348));
  // The keyboard's room takes the place of the bar's and isn't added to it: 348, not 396.
  expect(left()).toBe(isAndroid ? 348 : 0);
  await act(async () => moveKeyboard(true, window.height));
  // A keyboard as high as the window would leave nothing to see, so only the bar's room may
  // remain.
  expect(left()).toBe(room);
  await act(async () => moveKeyboard(false));
  expect(left()).toBe(room);
  // One that floats ends nowhere, and Android names its own bar.
  await act(async () => moveKeyboard(true, 0, bottom));
  expect(left()).toBe(room);
});

it('judges a phone’s height without its own bars', () => {
  openAbove(48);
  // `getRoomHeight` takes no argument: the insets of 24 and 48 have to reach it through the tree
  // drawn just before.
  expect(getRoomHeight()).toBe(window.height - 24 - 48);
});

it('makes room for the keyboard once', async () => {
  openAbove(0);
  await act(async () => moveKeyboard(true, 348));
  // Counts over the whole tree, as `openAbove` would miss a second view that makes the same room.
  // No match at all fails too.
  expect(JSON.stringify(screen.toJSON()).match(/"(height|paddingBottom)":348/g)).toHaveLength(1);
});

it('keeps what opens in a window of its own clear of the phone’s lower edge', async () => {
  const insets = { top: 24, left: 0, right: 0, bottom: 34 };
  render(
    <SafeAreaProvider initialMetrics={{ frame: { x: 0, y: 0, ...window }, insets }}>
      <SheetPicker items={[{ label: 'May', value: 5 }]} onChange={() => {}} accessibilityLabel="Month">
        <Text>May</Text>
      </SheetPicker>
    </SafeAreaProvider>,
  );
  const closeKeyboard = jest.spyOn(Keyboard, 'dismiss');
  await tap('Month');
  // The sheet has to hold something exactly as high as the lower inset.
  expect(JSON.stringify(screen.toJSON())).toContain('"height":34');
  expect(closeKeyboard).toHaveBeenCalledTimes(1);
  closeKeyboard.mockRestore();
});

it.each([390, 320])(
  'keeps the barcodes whole on a phone that was unfolded at the start, and is %i wide now',
  async width => {
    render(<RewardsCard cardNumber="6004910012345678" />);
    const widths = () =>
      Array.from(JSON.stringify(screen.toJSON()).matchAll(/"width":(\d+)/g), ([, found]) => Number(found));
    // The card must first be wider than the later window, or the check after the change would
    // prove nothing.
    expect(Math.max(...widths())).toBeGreaterThan(390);
    await act(async () => Dimensions.set({ window: { ...window, width } }));
    // Even the widest part has to leave more than 55 free: on a window of 320 it must stay below
    // 265.
    expect(Math.max(...widths())).toBeLessThan(width - 55);
    // The tree goes first, so that no drawn card hears of the window's change back outside `act`.
    cleanup();
    Dimensions.set({ window });
  },
);

it('gives each number field of an iPhone a bar with "Done" of its own', () => {
  render(
    <>
      <AnimatedTextInput label="CVV" inputAccessoryViewID="Done" />
      <AnimatedTextInput label="ZIP" inputAccessoryViewID="Done" />
      <AnimatedTextInput label="City" />
      <NumberInput />
      <OneTimeCode length={6} value="" hasError={false} onChange={() => {}} onDone={() => {}} />
    </>,
  );
  // The phone hands each bar to the first field in its window that names it.
  const fields = screen.UNSAFE_getAllByType(TextInput).flatMap(({ props }) => props.inputAccessoryViewID ?? []);
  const bars = screen.UNSAFE_queryAllByType(InputAccessoryView).map(({ props }) => props.nativeID);
  // CVV and ZIP are both given "Done", yet each must end up with an ID of its own, or the set
  // would be smaller than 4. City names no bar and drops out through the empty list.
  expect(new Set(fields).size).toBe(4);
  // An iPhone has one bar for each of these fields, in the same order; Android draws none.
  expect(bars).toEqual(isAndroid ? [] : fields);
});
