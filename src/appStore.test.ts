import { map } from 'rxjs';
import { expect, it, vi } from 'vitest';
import { store } from './appStore';
import { noAction, showLoadingAction } from './state/actions/app/common';
import type { Epic } from './state/epics/runner';

vi.mock('./state/epics/firstEpics', () => {
  const ownBrokenEpic: Epic = on =>
    on('NO_ACTION').pipe(
      map(() => {
        throw new Error('broken');
      }),
    );
  return { firstEpics: { ownBrokenEpic } };
});

it('leaves nobody behind the loading sign when what would have taken it away is broken', () => {
  store.dispatch(showLoadingAction());
  expect(store.getState().loading.isActive).toBe(true);
  store.dispatch(noAction());
  expect(store.getState().loading.isActive).toBe(false);
});
