/*
 * Checks the search box together with its hook and a real store, from the typed letter to the
 * dispatched actions and the calls to the owner. Each test draws the box anew, drives the field
 * with DOM events and plays the answer of the place service by dispatching the success action
 * itself. The owner's callbacks are mocks shared by the tests, so their calls are cleared before
 * each one.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { beforeEach, expect, it, vi } from 'vitest';
import { getSuggestionsSuccessAction, type PlacePrediction } from '#/state/actions/stores/placeSearch';
import { startStore } from '#/state/store.testing';
import { StoreSearch } from './StoreSearch';

const place = (description: string, types: string[] = []): PlacePrediction => ({
  place_id: `id of ${description}`,
  description,
  types,
  structured_formatting: { main_text: description, secondary_text: 'Larkmoor' },
});

const told = {
  onSuggestedPlacePress: vi.fn(),
  onValidSearchEntry: vi.fn(),
  onSearchExit: vi.fn(),
  onOverlayVisibilityChange: vi.fn(),
};

function draw({ isOnList = true } = {}) {
  const store = startStore();
  render(
    <Provider store={store}>
      <SafeAreaInsetsContext value={{ top: 0, right: 0, bottom: 0, left: 0 }}>
        <StoreSearch {...told} showUseMyLocation={isOnList} />
      </SafeAreaInsetsContext>
    </Provider>,
  );
  const field = screen.getByRole<HTMLInputElement>('textbox');
  return {
    field,
    type: (value: string) => fireEvent.change(field, { target: { value } }),
    // Called without places, this is an answer that found nothing, which differs from no answer at
    // all.
    find: (...predictions: PlacePrediction[]) => store.dispatch(getSuggestionsSuccessAction({ predictions })),
    /** What was dispatched since the last time. */
    takeActions: () => store.dispatched.splice(0).map(({ type }) => type),
  };
}

beforeEach(() => vi.clearAllMocks());

// With "Ma" the text is still too short and nothing is dispatched; "Mai" reaches the least length
// and asks. Emptying the field forgets the chosen place as well as the results.
it('asks for places from the third letter on, and forgets them with the last', () => {
  const { field, type, takeActions } = draw();
  fireEvent.focus(field);
  expect(takeActions()).toEqual(['CLEAR_SEARCH_RESULTS']);
  type('Ma');
  expect(takeActions()).toEqual([]);
  type('Mai');
  expect(takeActions()).toEqual(['GET_SUGGESTIONS']);
  expect(told.onValidSearchEntry).toHaveBeenCalledWith('Mai');
  type('');
  expect(takeActions()).toEqual(['SET_SEARCH_LOCATION_INPUT_VALUE', 'CLEAR_SEARCH_RESULTS']);
});

it('chooses the first place when the text is sent off, and closes its results', async () => {
  const { field, type, find, takeActions } = draw();
  field.focus();
  type('Mai');
  find(place('Main Street'), place('Main Library', ['establishment']));
  await screen.findByText('Main Library');
  // Throws away what focusing, typing and the answer dispatched, so that the check below sees the
  // actions of the choice alone.
  takeActions();
  fireEvent.keyDown(field, { key: 'Enter' });

  expect(told.onSuggestedPlacePress).toHaveBeenCalledExactlyOnceWith('Mai', 'id of Main Street', 'Main Street');
  expect(takeActions()).toEqual(['SET_DID_CHANGE_SEARCH_LOCATION', 'SET_SEARCH_LOCATION_INPUT_VALUE']);
  // The choice closes the results at once, but the overlay counts as visible until the field has
  // also lost its focus, hence the wait.
  await vi.waitFor(() => expect(told.onOverlayVisibilityChange).toHaveBeenLastCalledWith(false));
  expect(field.value).toBe('Main Street');
});

it('never chooses a place that an earlier text has found', () => {
  const { field, type, find } = draw();
  field.focus();
  type('Mai');
  find(place('Main Street'));
  // "Tansy" is long enough to open the results, but its own answer has not come; "Ma" is too short
  // and closes them. In both cases the place found for "Mai" must stay unchosen.
  for (const text of ['Tansy', 'Ma']) {
    type(text);
    fireEvent.keyDown(field, { key: 'Enter' });
  }
  expect(told.onSuggestedPlacePress).not.toHaveBeenCalled();
});

it('takes no more text than a place can have', () => {
  const { maxLength } = draw().field;
  // An input without a limit reports -1 in the DOM, so a value above zero proves that one is set.
  expect(maxLength).toBeGreaterThan(0);
  expect(maxLength).toBeLessThan(1000);
});

it('shows the results of a text that was sent off before they came', async () => {
  const { field, type, find } = draw();
  field.focus();
  type('Mai');
  fireEvent.keyDown(field, { key: 'Enter' });
  fireEvent.blur(field);
  find(place('Main Street'));
  await screen.findByText('Main Street');

  // A second visit to the field without sending anything off: focus hides the results, and blur
  // has no submission that would bring them back.
  fireEvent.focus(field);
  fireEvent.blur(field);
  expect(screen.queryByText('Main Street')).toBeNull();
});

it('gives the stores back when the text of a chosen place is sent off as it stands', async () => {
  const { field, type, find } = draw();
  field.focus();
  type('Mai');
  find(place('Main Street'));
  fireEvent.click(await screen.findByText('Main Street'));
  // Reads the last thing the owner was told, since the callback is called only when the visibility
  // changes.
  const isCovered = () => told.onOverlayVisibilityChange.mock.lastCall?.[0];
  await vi.waitFor(() => expect(isCovered()).toBe(false));

  act(() => field.focus());
  expect(isCovered()).toBe(true);
  // The text equals the last chosen place, so submitting starts no lookup and leaves no results
  // open. The blur then uncovers the stores, and the place is not reported a second time.
  fireEvent.keyDown(field, { key: 'Enter' });
  await vi.waitFor(() => expect(document.activeElement).not.toBe(field));
  expect(isCovered()).toBe(false);
  expect(told.onSuggestedPlacePress).toHaveBeenCalledOnce();
});

it('looks a text up anew that led to no place, when it is sent off again', async () => {
  const { field, type, find } = draw();
  field.focus();
  type('Mai');
  find();
  fireEvent.keyDown(field, { key: 'Enter' });
  await vi.waitFor(() => expect(document.activeElement).not.toBe(field));

  act(() => field.focus());
  expect(screen.queryByText('We can’t find that place')).toBeNull();
  // "Mai" was never chosen as a place, so submitting it with the results closed sends the request
  // again and keeps the list open after the blur.
  fireEvent.keyDown(field, { key: 'Enter' });
  await vi.waitFor(() => expect(document.activeElement).not.toBe(field));
  find();
  await screen.findByText('We can’t find that place');
});

it('keeps the way back to the phone while it is pressed, which the field alone had brought', () => {
  const { field } = draw({ isOnList: false });
  fireEvent.focus(field);
  // fireEvent returns false when the default action was prevented, and for a mouse press that
  // default is moving the focus.
  const movesFocus = fireEvent.mouseDown(screen.getByRole('button', { name: 'Use my location' }));
  expect(movesFocus).toBe(false);
});
