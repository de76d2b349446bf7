/*
 * Checks on a fake clock that typing leads to a single request and that only usable suggestions
 * reach the state.
 */
import { of } from 'rxjs';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { clearSearchResultsAction, getSuggestionsAction } from '../actions/placeSearch';
import { startStore } from '../store.testing';
import { createGetSuggestionsEpic } from './placeSearch';

beforeEach(() => vi.useFakeTimers());
afterEach(() => vi.useRealTimers());

const larkmoor = { place_id: 'town', description: 'Larkmoor, KS, USA', types: ['locality'] };

it('asks once the customer has stopped typing, and shows what can be chosen', () => {
  // Only larkmoor has both a place and a text; the null and the two halves must be dropped.
  const predictions = [null, larkmoor, { place_id: 'no text' }, { description: 'No place' }];
  const suggest = vi.fn(() => of({ httpStatus: 200, predictions }));
  const { dispatch, getState } = startStore(createGetSuggestionsEpic(suggest));
  // Each text comes 900 ms after the last, too soon for the one-second wait, which starts over.
  // After the loop 900 ms have passed since 'Larkm', so the next 100 send it alone.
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
