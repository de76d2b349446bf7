import { expect, it } from 'vitest';
import { fetchTheRest } from '../../foundation/later';
import { getCurrentRoute } from '../../foundation/routeHelpers';
import { rootRouter } from '../RootNavigator';

it('starts with nothing but the tabs, on Home', () => {
  const state = rootRouter.open();
  expect(state.routes.map(({ key }) => key)).toEqual(['Tabs']);
  expect(getCurrentRoute(state)?.routeName).toBe('HomeRoot');
});

it('has a screen for every route', async () => {
  await fetchTheRest();
  const missing = Object.entries(rootRouter.routes).filter(([, { screen }]) => !screen());
  expect(missing).toEqual([]);
});
