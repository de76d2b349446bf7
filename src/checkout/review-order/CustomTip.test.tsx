import { render, screen } from '@testing-library/react';
import { userEvent } from '@testing-library/user-event';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { expect, it, vi } from 'vitest';
import { startStore } from '#/state/store.testing';
import { CustomTipActionSheetModal } from './CustomTipActionSheetModal';

it.each([
  ['at once', undefined],
  ['after a touch in front of the amount', 0],
])('reads a tip as it is typed %s', async (_, offset) => {
  const user = userEvent.setup();
  const onSelected = vi.fn();
  render(
    <Provider store={startStore()}>
      <SafeAreaInsetsContext value={{ top: 0, right: 0, bottom: 0, left: 0 }}>
        <CustomTipActionSheetModal orderSubTotal={20} customTip={-1} onSelectedCustomTip={onSelected} />
      </SafeAreaInsetsContext>
    </Provider>,
  );
  const field = screen.getByLabelText('Tip');
  if (offset !== undefined) await user.pointer({ target: field, offset, keys: '[MouseLeft]' });
  await user.keyboard('325');
  expect(field).toHaveProperty('value', '$3.25');
  await user.click(screen.getByRole('button', { name: 'Submit' }));
  expect(onSelected).toHaveBeenCalledWith(3.25);
});
