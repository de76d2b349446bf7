import { fireEvent, screen } from '@testing-library/react';
import { afterEach, expect, it, vi } from 'vitest';
import { drawScreen, press } from '#/navigation/drawScreen.testing';
import { showAlert } from '#/platform/alert';
import { GeofenceManager } from '#/state/services/messages/geofenceManager';
import { startStore } from '#/state/store.testing';
import { ActiveFencesScreen } from './ActiveFences';

vi.mock('#/platform/alert', () => ({ showAlert: vi.fn() }));

afterEach(() => GeofenceManager.removeAllGeofences());

const fill = (label: string, value: string) => fireEvent.change(screen.getByLabelText(label), { target: { value } });

it.each([
  ['39,95', '150', 'Custom fence created: custom-7', [{ id: 'custom-7', latitude: 39.95, radius: 150 }]],
  ['1,000.5', '150', 'Please enter valid id, latitude, longitude, and positive radius.', []],
  ['39.95', '0', 'Please enter valid id, latitude, longitude, and positive radius.', []],
])('answers a fence at latitude %s with radius %s', async (latitude, radius, answer, fences) => {
  drawScreen(startStore(), <ActiveFencesScreen />);
  press('Create Custom');
  fill('Store ID', '7');
  fill('Latitude', latitude);
  fill('Radius (m)', radius);
  press('Create / Replace Active Fence');
  await vi.waitFor(() => expect(showAlert).toHaveBeenLastCalledWith(expect.anything(), answer));
  expect(await GeofenceManager.listGeofences()).toMatchObject(fences);
});
