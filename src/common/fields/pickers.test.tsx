/*
 * Plays through the list and date choosers as a user would, pressing fields by their spoken names
 * and checking both the shown text and the calls to the parent. Tests run with Android's behaviour
 * unless `playIphone` is called first. The difference matters throughout: on Android a choice is
 * final at once, while on an iPhone a turned wheel may still be confirmed or given up.
 */
import { render as renderAlone, screen, within } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { type PropsWithChildren, type ReactElement, useState } from 'react';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { expect, it, vi } from 'vitest';
import { phone } from '#/platform/phone';
import { ListPickerPanelButton } from '../buttons/ListPickerPanelButton';
import { CustomKeyboardAwareScrollView } from './CustomKeyboardAwareScrollView';
import { DatePicker } from './DatePicker';
import { ListPicker } from './ListPicker';

const GENDERS = [
  { label: 'Female', value: 'F' },
  { label: 'Male', value: 'M' },
];
const QUANTITIES = ['1', '2', '3'].map(value => ({ label: value, value }));
const BIRTHDAY = '1990-03-07';

const NO_EDGES = { top: 0, right: 0, bottom: 0, left: 0 };

/** On a page, which knows the phone's edges: what opens there needn't measure them first. */
const render = (content: ReactElement) =>
  renderAlone(content, {
    wrapper: ({ children }: PropsWithChildren) => (
      <SafeAreaInsetsContext value={NO_EDGES}>{children}</SafeAreaInsetsContext>
    ),
  });

/**
 * Call it before rendering, since the components read `phone.os` while they draw.
 */
const playIphone = () => vi.spyOn(phone, 'os', 'get').mockReturnValue('ios');
const press = (name: string) => userEvent.click(screen.getByRole('button', { name }));
const choose = (name: string) => userEvent.click(screen.getByRole('option', { name }));
/**
 * Looks inside the one named wheel, because the date chooser shows several lists of options
 * together.
 */
const turn = (wheel: string, name: string) =>
  userEvent.click(within(screen.getByRole('listbox', { name: wheel })).getByRole('option', { name }));
/**
 * Texts of the rows in their order, so a comparison also notices a row that was added or has
 * moved.
 */
const offered = () => screen.getAllByRole('option').map(({ textContent }) => textContent);

it('begins with a blank row where nothing is chosen, and can return to it', async () => {
  const onValueChange = vi.fn();
  render(<ListPicker label="Gender" items={GENDERS} onValueChange={onValueChange} />);
  await press('Gender');
  expect(offered()).toEqual(['', 'Female', 'Male']);
  await choose('Male');
  expect(onValueChange).toHaveBeenLastCalledWith('M');
  expect(screen.queryByDisplayValue('Male')).not.toBeNull();

  await press('Gender, Male');
  // The row has no text on Android and is found by its spoken name instead.
  await choose('None');
  expect(onValueChange).toHaveBeenLastCalledWith(undefined);
  expect(screen.queryByDisplayValue('Male')).toBeNull();
});

it('shows on an iPhone no choice that "Done" was to decide on and that was given up', async () => {
  playIphone();
  const [onValueChange, onDonePress] = [vi.fn(), vi.fn()];
  render(<ListPicker label="Time" items={QUANTITIES} {...{ onValueChange, onDonePress }} hasDoneBar />);
  await press('Time');
  await choose('2');
  // Closing without "Done" while `onDonePress` is given makes the picker choose undefined, which
  // empties the field and tells the parent.
  await userEvent.keyboard('{Escape}');
  expect(screen.queryByDisplayValue('2')).toBeNull();
  expect(onValueChange).toHaveBeenLastCalledWith(undefined);
  await press('Time');
  await choose('3');
  // "Done" marks the choice as decided before the list closes, so closing doesn't take the 3 back.
  // Opening had cleared that mark.
  await press('Done');
  expect(screen.queryByDisplayValue('3')).not.toBeNull();
  expect(onValueChange).toHaveBeenLastCalledWith('3');
  expect(onDonePress).toHaveBeenCalledOnce();
});

/**
 * Hands each choice back as the default, so `defaultValue` goes from undefined to "F" while the
 * list is still open.
 */
function Gender() {
  const [gender, setGender] = useState<string>();
  return <ListPicker label="Gender" items={GENDERS} defaultValue={gender} onValueChange={setGender} />;
}

it('keeps its rows where they are under a finger that has turned to the first choice', async () => {
  playIphone();
  render(<Gender />);
  await press('Gender');
  const rows = offered();
  await choose('Female');
  // A default that is set normally removes the row for no choice. The picker remembers that the
  // row was there at the first choice; otherwise all rows would move up by one during the turn.
  expect(offered()).toEqual(rows);
});

it('shows a default, and no text for one that is not in the list', async () => {
  const { rerender } = render(<ListPicker items={GENDERS} label="Gender" defaultValue="F" onValueChange={() => {}} />);
  await press('Gender, Female');
  expect(offered()).toEqual(['Female', 'Male']);
  // The new `key` mounts a fresh picker, so nothing remains of the first one. "X" has no label,
  // which leaves the spoken name at "Gender" alone.
  rerender(<ListPicker key="2" items={GENDERS} label="Gender" defaultValue="X" onValueChange={() => {}} />);
  expect(screen.queryByRole('button', { name: 'Gender' })).not.toBeNull();
});

it('takes the date that the dialog ends with, within the limits', async () => {
  const onValueChange = vi.fn();
  render(<DatePicker label="Birthday" maxDate="2012-05-02" defaultValue={BIRTHDAY} onValueChange={onValueChange} />);
  await press('Birthday, March 07, 1990');
  await press('Cancel');
  expect(onValueChange).not.toHaveBeenCalled();

  await press('Birthday, March 07, 1990');
  await turn('Year', '2012');
  await turn('Month', 'Aug');
  await press('OK');
  // The wheels go from 7 March 1990 to 7 March 2012 and then to 7 August 2012, which is past
  // `maxDate`, so the last allowed day is reported.
  expect(onValueChange).toHaveBeenCalledExactlyOnceWith('2012-05-02');
  expect(screen.queryByDisplayValue('May 02, 2012')).not.toBeNull();
});

it('follows a new default date', () => {
  // Starting with null shows that a default arriving after the first render still reaches the
  // field.
  const draw = (date: string | null) => <DatePicker label="Birthday" defaultValue={date} onValueChange={() => {}} />;
  const { rerender } = render(draw(null));
  rerender(draw(BIRTHDAY));
  expect(screen.queryByDisplayValue('March 07, 1990')).not.toBeNull();
});

it('forgets on an iPhone what the wheels showed when it is cancelled', async () => {
  playIphone();
  const onValueChange = vi.fn();
  render(<DatePicker label="Birthday" defaultValue="1990-03-31" onValueChange={onValueChange} />);
  await press('Birthday, March 31, 1990');
  await turn('Year', '1988');
  await press('Cancel');
  expect(onValueChange).not.toHaveBeenCalled();

  await press('Birthday, March 31, 1990');
  await turn('Month', 'February');
  await press('Done');
  // February has no 31st, so the day falls back to the 28th of 1990. Had the cancelled 1988
  // survived, the leap year would have given 29 February 1988.
  expect(onValueChange).toHaveBeenCalledExactlyOnceWith('1990-02-28');
});

it('moves the page on until an iPhone’s wheels are in sight', async () => {
  playIphone();
  // The test's DOM has no layout, so places are made up: whatever starts with the text "Cancel",
  // as the panel does, spans 500 to 760, and everything else 80 to 480.
  vi.spyOn(Element.prototype, 'getBoundingClientRect').mockImplementation(function (this: Element) {
    return this.textContent?.startsWith('Cancel') ? new DOMRect(0, 500, 320, 260) : new DOMRect(0, 80, 320, 400);
  });
  render(
    <CustomKeyboardAwareScrollView testID="page">
      <DatePicker label="Birthday" onValueChange={() => {}} />
    </CustomKeyboardAwareScrollView>,
  );
  await press('Birthday');
  // The panel ends 280 beneath the page's lower edge (760 - 480), and a gap of 20 makes 300. The
  // scrolling may come after the press, hence the wait.
  await vi.waitFor(() => expect(screen.getByTestId('page').scrollTop).toBe(300));
});

type Kept = 'decisions' | 'turns';

/** Keeps what was decided on, or each turn of the wheel. */
function Quantity({ keeps, calls }: { keeps: Kept; calls: unknown[] }) {
  const [quantity, setQuantity] = useState('1');
  // Each call is recorded, but only the kind named by `keeps` changes the quantity. With
  // "decisions", a turned wheel leaves the button's label as it was.
  const hear = (about: Kept) => (value: string) => {
    calls.push([about, value]);
    if (about === keeps) setQuantity(value);
  };
  return (
    <ListPickerPanelButton
      label="Quantity"
      items={QUANTITIES}
      defaultValue={quantity}
      hasDoneBar
      onValueChange={hear('turns')}
      onDonePress={hear('decisions')}
    />
  );
}

/**
 * The returned array is the one the component goes on filling, so tests can look at it after each
 * step.
 */
function drawQuantity(keeps: Kept = 'decisions') {
  const calls: unknown[] = [];
  render(<Quantity keeps={keeps} calls={calls} />);
  return calls;
}

const standsOn = () => screen.getByRole('option', { selected: true }).textContent;

it('reads the new quantity at once on Android', async () => {
  const calls = drawQuantity();
  await press('Quantity: 1');
  await choose('3');
  // The order counts: the turn is reported before the decision, and both come from a single press.
  expect(calls).toEqual([
    ['turns', '3'],
    ['decisions', '3'],
  ]);
  expect(screen.queryByRole('button', { name: 'Quantity: 3' })).not.toBeNull();
});

it('reads the new quantity on an iPhone once it is confirmed', async () => {
  playIphone();
  const calls = drawQuantity();
  await press('Quantity: 1');
  await choose('3');
  expect(calls).toEqual([['turns', '3']]);
  expect(screen.queryByText('Quantity: 1')).not.toBeNull();
  await press('Confirm');
  expect(calls).toContainEqual(['decisions', '3']);
  expect(screen.queryByText('Quantity: 3')).not.toBeNull();
});

it('begins on an iPhone with what counts, not with what was given up', async () => {
  playIphone();
  const calls = drawQuantity();
  await press('Quantity: 1');
  await choose('2');
  await press('Confirm');
  await press('Quantity: 2');
  await choose('3');
  await userEvent.keyboard('{Escape}');
  await press('Quantity: 2');
  // The 3 was turned to but never confirmed, so the parent still holds 2 and the wheel has to open
  // there. Confirming at once must then not bring the 3 back.
  expect(standsOn()).toBe('2');
  await press('Confirm');
  expect(calls).not.toContainEqual(['decisions', '3']);
});

it('begins on an iPhone with the last turn where each one counts', async () => {
  playIphone();
  drawQuantity('turns');
  await press('Quantity: 1');
  await choose('2');
  await press('Confirm');
  await press('Quantity: 2');
  await choose('3');
  await userEvent.keyboard('{Escape}');
  // The parent stored 3 at the turn itself, so Escape takes nothing back and the label already
  // says 3.
  await press('Quantity: 3');
  expect(standsOn()).toBe('3');
});
