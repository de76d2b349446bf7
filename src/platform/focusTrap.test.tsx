/*
 * Draws small pages and checks where the focus goes as a trap begins and ends, and which Tab
 * presses it takes. The trapped field appears only while the trap is active, so opening and
 * closing are each one more draw of the same tree.
 */
import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import { Text, TextInput, View } from 'react-native';
import { expect, it } from 'vitest';
import { useFocusTrap } from './focusTrap';
import { usePageFocus } from './pageFocus';

function Page({ isOpen }: { isOpen: boolean }) {
  const sheet = useFocusTrap(isOpen);
  return (
    <>
      <TextInput accessibilityLabel="Name" />
      <View ref={sheet}>{isOpen && <TextInput accessibilityLabel="Tip" autoFocus />}</View>
    </>
  );
}

const NextPage = ({ isLoading = false }: { isLoading?: boolean }) => (
  <View ref={usePageFocus(true).page}>{!isLoading && <Text accessibilityRole="header">Bag</Text>}</View>
);

const Question = () => (
  <View ref={useFocusTrap(true)}>
    <TextInput accessibilityLabel="No" />
    <TextInput accessibilityLabel="Yes" />
  </View>
);

it('leaves the focus to a field that asks for it, and gives it back afterwards', () => {
  const { rerender } = render(<Page isOpen={false} />);
  const before = screen.getByLabelText('Name');
  before.focus();
  // Tip takes the focus as it is mounted, before the trap's effect runs; the trap then finds it
  // inside and leaves it there.
  rerender(<Page isOpen />);
  expect(document.activeElement).toBe(screen.getByLabelText('Tip'));
  rerender(<Page isOpen={false} />);
  expect(document.activeElement).toBe(before);
});

it('gives the focus to the page where nothing is left that had it', () => {
  const draw = (isOpen: boolean) => (
    <>
      <NextPage />
      <Page isOpen={isOpen} />
    </>
  );
  // Open from the first draw, so no field had the focus before, and closing has to fall back on
  // the page's heading.
  const { rerender } = render(draw(true));
  expect(document.activeElement).toBe(screen.getByLabelText('Tip'));
  rerender(draw(false));
  expect(document.activeElement).toBe(screen.getByRole('heading', { name: 'Bag' }));
});

it('names the window after a heading that comes later than its page', async () => {
  const { rerender } = render(<NextPage isLoading />);
  expect(document.title).toBe('Ruvo');
  rerender(<NextPage />);
  await waitFor(() => expect(document.title).toBe('Bag · Ruvo'));
});

it('keeps the keyboard inside, from a text field too', () => {
  render(<Page isOpen />);
  // Tip is the first and the last field at once, so Tab goes round to itself. fireEvent answers
  // false when a handler has called preventDefault.
  const leaves = fireEvent.keyDown(screen.getByLabelText('Tip'), { key: 'Tab' });
  expect(leaves).toBe(false);
});

it('leaves the keyboard to a question that stands above it', () => {
  render(
    <>
      <div inert>
        <Page isOpen />
      </div>
      <Question />
    </>,
  );
  const no = screen.getByLabelText('No');
  no.focus();
  // True means that neither trap stopped the key: the covered one stands within inert, and for the
  // upper one No is not the last field, so the browser may go on to Yes.
  expect(fireEvent.keyDown(no, { key: 'Tab' })).toBe(true);
});
