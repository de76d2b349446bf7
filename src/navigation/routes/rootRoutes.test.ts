import { beforeAll, expect, it } from 'vitest';
import { fetchTheRest } from '#/foundation/later';
import { getCurrentRoute } from '#/foundation/routeHelpers';
import { rootRouter } from '../RootNavigator';

beforeAll(fetchTheRest);

it('starts with nothing but the tabs, on Home', () => {
  const state = rootRouter.open();
  expect(state.routes.map(({ key }) => key)).toEqual(['Tabs']);
  expect(getCurrentRoute(state)?.routeName).toBe('HomeRoot');
});

it('has a screen for every route', () => {
  const missing = Object.entries(rootRouter.routes).filter(([, { screen }]) => !screen());
  expect(missing).toEqual([]);
});
