/*
 * Checks that the answer to a tracked survey opens the form only if the customer is on Home at
 * that moment.
 */
import { Subject } from 'rxjs';
import { expect, it, vi } from 'vitest';
import { trackSurveyAction } from '#/state/actions/home/customerHome';
import { startStoreAt } from '#/state/store.testing';
import { createTrackSurveyEpic } from './survey';

const app = (name: string) => [{ routeName: 'App', key: 'App', index: 0, routes: [{ routeName: name, key: name }] }];

it.each([
  ['opens the form for who waits on Home', 'HomeRoot', 1],
  ['keeps it from who has gone on, and for their return', 'PayRoot', 0],
])('%s', (_, page, times) => {
  const place = { index: 0, routes: app('HomeRoot') };
  const viewed = new Subject<{ httpStatus: number }>();
  const show = vi.fn(async () => {});
  const store = startStoreAt(
    place,
    createTrackSurveyEpic(() => viewed, show),
  );
  store.dispatch(trackSurveyAction('visit', 'a1'));
  // Changes the page between the request and its answer, so the epic has to look at the route when
  // the answer comes.
  place.routes = app(page);
  viewed.next({ httpStatus: 200 });
  expect(show).toHaveBeenCalledTimes(times);
  // Form and success action go together: one of each on HomeRoot, none on PayRoot.
  expect(store.dispatched.filter(({ type }) => type === 'TRACK_SURVEY_SUCCESS')).toHaveLength(times);
});
