/*
 * Draws the upkeep for a signed-out customer on a phone without an id, and reads the reports from
 * the calls to captureException.
 */
import { expect, it, vi } from 'vitest';
import * as crashReport from '#/foundation/crashReport';
import { drawScreen } from '#/navigation/drawScreen.testing';
import { phone } from '#/platform/phone';
import { createTestNavigation } from '#/router/screen.testing';
import { startStore } from '#/state/store.testing';
import { HomeUpkeep } from './HomeUpkeep';

// Spying keeps the module's real code and records its calls.
vi.mock('#/foundation/crashReport', { spy: true });

it('reports that a phone has no id, and what an iPhone says when it is asked once more', async () => {
  vi.spyOn(phone, 'os', 'get').mockReturnValue('ios');
  vi.spyOn(phone, 'getUniqueId').mockResolvedValue('a1');
  drawScreen(startStore(), <HomeUpkeep navigation={createTestNavigation().navigation} />);
  const findReports = () => vi.mocked(crashReport.captureException).mock.calls.map(([, details]) => details?.extra);
  // The second report follows a promise, so it isn't there yet right after drawing.
  await vi.waitFor(() =>
    expect(findReports()).toEqual([
      { caughtIn: 'homeScreen-loggedOut-UUID', errorCode: 'ME4005' },
      { caughtIn: 'homeScreen-loggedOut-NEW-UUID', errorCode: 'ME4005', UUID: 'a1' },
    ]),
  );
});
