import { act, render, screen, waitFor } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { expect, it } from 'vitest';
import { Text } from '#/foundation/Text';
import { BottomSheetProvider, hideSheet, showSheet } from './BottomSheetProvider';

const open = (text: string) => act(() => showSheet('card', <Text>{text}</Text>));

it.each([
  ['its owner', async () => act(() => hideSheet('card'))],
  ['a touch beside it', () => userEvent.click(screen.getByLabelText('Close'))],
  ['the back button', () => userEvent.keyboard('{Escape}')],
])('shows a sheet until %s hides it', async (_, hide) => {
  render(<BottomSheetProvider>{null}</BottomSheetProvider>);
  open('one punch');
  open('two punches');
  expect(screen.queryByText('one punch')).toBeNull();
  screen.getByText('two punches');
  await hide();
  await waitFor(() => expect(screen.queryByText('two punches')).toBeNull());
});
