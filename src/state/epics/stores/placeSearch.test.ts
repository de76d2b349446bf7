import { of, Subject } from 'rxjs';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import {
  clearSearchResultsAction,
  getSuggestionsAction,
  type SuggestionsReply,
} from '#/state/actions/stores/placeSearch';
import { startStore } from '#/state/store.testing';
import { createGetSuggestionsEpic } from './placeSearch';

beforeEach(() => vi.useFakeTimers());
afterEach(() => vi.useRealTimers());

const larkmoor = { place_id: 'town', description: 'Larkmoor, KS, USA', types: ['locality'] };

it('asks once the customer has stopped typing, and shows what can be chosen', () => {
  const predictions = [null, larkmoor, { place_id: 'no text' }, { description: 'No place' }];
  const suggest = vi.fn(() => of({ httpStatus: 200, predictions }));
  const { dispatch, getState } = startStore(createGetSuggestionsEpic(suggest));
  for (const text of ['Lar', 'Lark', 'Larkm']) {
    dispatch(getSuggestionsAction(text));
    vi.advanceTimersByTime(900);
  }
  expect(getState().search.isLoading).toBe(true);
  vi.advanceTimersByTime(100);
  expect(suggest.mock.calls).toEqual([['Larkm']]);
  expect(getState().search).toMatchObject({
    isLoading: false,
    predictions: [{ ...larkmoor, structured_formatting: { main_text: larkmoor.description, secondary_text: '' } }],
  });
  dispatch(clearSearchResultsAction());
  expect(getState().search).toEqual({ predictions: null, didChangeSearchLocation: null, searchInputValue: null });
});

it.each([
  ['another letter comes', getSuggestionsAction('Tans'), true],
  ['the field is emptied', clearSearchResultsAction(), false],
])('forgets what an earlier text has asked for as soon as %s', (_, change, isAsking) => {
  const reply = new Subject<SuggestionsReply & { httpStatus: number }>();
  const { dispatch, getState } = startStore(createGetSuggestionsEpic(() => reply));
  dispatch(getSuggestionsAction('Lar'));
  vi.advanceTimersByTime(1000);
  dispatch(change);
  reply.next({ httpStatus: 200, predictions: [larkmoor] });
  const { predictions, isLoading = false } = getState().search;
  expect([predictions, isLoading]).toEqual([null, isAsking]);
});

it('finds nothing where the reply names no places', () => {
  const { dispatch, getState } = startStore(createGetSuggestionsEpic(() => of({ httpStatus: 200 })));
  dispatch(getSuggestionsAction('Lar'));
  vi.advanceTimersByTime(1000);
  expect(getState().search).toMatchObject({ isLoading: false, predictions: [], error: null });
});
