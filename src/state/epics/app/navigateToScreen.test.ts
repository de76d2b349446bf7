import { applyMiddleware, legacy_createStore as createStore } from 'redux';
import { expect, it } from 'vitest';
import { navigateAction, resetAction } from '#/router/actions';
import type { RouteName } from '#/router/routeNames';
import type { AppAction } from '#/state/actions';
import { navigateToScreenAction } from '#/state/actions/app/navigation';
import { createEpicRunner } from '#/state/epics/runner';
import { createNavigateToScreenEpic } from './navigateToScreen';

function answerTo(request: AppAction) {
  const reduced: AppAction[] = [];
  const runner = createEpicRunner(error => expect(error).toBeUndefined());
  const store = createStore(
    (_: unknown, action: AppAction) => reduced.push(action),
    applyMiddleware(runner.middleware),
  );
  const getState = () => expect.unreachable('the action tells all');
  runner.start([createNavigateToScreenEpic()], { dispatch: store.dispatch, getState });
  store.dispatch(request);
  return reduced.slice(reduced.indexOf(request) + 1);
}

const to = (routeName: RouteName, params = {}) => navigateAction({ routeName, key: routeName, params });

it.each<[string, AppAction, AppAction[]]>([
  [
    'the first screen alone',
    navigateToScreenAction(['OrderBag', 'WebView', 'OrderHelp'], 'ad', null, true),
    [to('OrderBag', { from: 'ad', slideUp: true })],
  ],
  [
    'the second above a root that is open at the first',
    navigateToScreenAction(['Rewards', 'RewardStore', 'OrderHelp'], 'ad', 'Tabs'),
    [
      resetAction(1, [
        navigateAction({ routeName: 'Tabs', key: 'Tabs', action: to('Rewards', { from: 'ad' }) }),
        to('RewardStore', { from: 'ad' }),
      ]),
    ],
  ],
  ['nothing for an empty path', navigateToScreenAction([]), []],
])('opens %s', (_, request, expected) => expect(answerTo(request)).toEqual(expected));
