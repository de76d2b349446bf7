import { fireEvent } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { drawScreen } from '#/navigation/drawScreen.testing';
import { onHardwareBack } from '#/platform/hardwareBack';
import { createTestNavigation } from '#/router/screen.testing';
import { startStore } from '#/state/store.testing';
import { NotificationPermissionsScreen } from './NotificationPermissions';

it('is left by its own button alone', () => {
  const leave = vi.fn(() => true);
  const back = onHardwareBack(leave);
  drawScreen(startStore(), <NotificationPermissionsScreen navigation={createTestNavigation().navigation} />);
  fireEvent.keyDown(window, { key: 'Escape' });
  back.remove();
  expect(leave).not.toHaveBeenCalled();
});
