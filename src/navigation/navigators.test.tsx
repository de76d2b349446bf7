import { act, render, screen } from '@testing-library/react';
import { beforeEach, describe, expect, it } from 'vitest';
import { backAction, type NavigationAction, resetAction, setParamsAction } from '../router/actions';
import { dispatch, notes, SampleApp, startAgain, to } from './sampleApp.testing';

const go = (action: NavigationAction) => act(() => dispatch(action));
const inUse = () => screen.queryAllByRole('heading').map(({ textContent }) => textContent);
const takeNotes = () => notes.told.splice(0);

beforeEach(() => {
  startAgain();
  render(<SampleApp />);
});

// Movements end at once here; what happens on the way is for a real browser.
describe('a stack', () => {
  it('keeps the screens below mounted, out of reach', () => {
    go(to('Bag'));
    expect(screen.queryByText('HomeRoot')).not.toBeNull();
    expect(inUse()).toEqual(['Bag']);
    go(backAction());
    expect(screen.queryByText('Bag')).toBeNull();
    expect(inUse()).toEqual(['HomeRoot']);
  });

  it('works out the header anew when the state below changes', () => {
    go(to('Steps'));
    expect(screen.queryByText('Step 1')).not.toBeNull();
    go(to('Second'));
    expect(screen.queryByText('Step 2')).not.toBeNull();
  });
});

describe('focus', () => {
  it('is told to nested screens too, when a movement begins and when it has ended', () => {
    expect(takeNotes()).toEqual(['willFocus HomeRoot', 'didFocus HomeRoot']);
    go(to('Bag'));
    expect(takeNotes()).toEqual(['willBlur HomeRoot', 'willFocus Bag', 'didBlur HomeRoot', 'didFocus Bag']);
    go(backAction());
    expect(takeNotes()).toEqual(['willBlur Bag', 'willFocus HomeRoot', 'didBlur Bag', 'didFocus HomeRoot']);
  });

  it('is lost at once by a screen that is taken away at once', () => {
    go(to('Bag'));
    takeNotes();
    go(to('Offline'));
    expect(takeNotes()).toEqual(['willBlur Bag', 'didBlur Bag', 'willFocus Offline', 'didFocus Offline']);
  });

  it('passes from tab to tab at once', () => {
    takeNotes();
    go(to('Scan'));
    expect(takeNotes()).toEqual(['willBlur HomeRoot', 'didBlur HomeRoot', 'willFocus Scan', 'didFocus Scan']);
  });

  it('is answered for as it is now, though nothing is drawn yet', () => {
    const { HomeRoot } = notes.navigations;
    act(() => {
      dispatch(to('Bag'));
      expect(HomeRoot?.isFocused()).toBe(false);
      dispatch(backAction());
      expect(HomeRoot?.isFocused()).toBe(true);
    });
  });
});

describe('a screen', () => {
  it('is drawn again only when its own route has changed', () => {
    go(to('Bag', { from: 'home' }));
    go(to('Web'));
    expect(notes.drawn).toEqual(['HomeRoot', 'Bag', 'Web']);
    go(setParamsAction('Bag', { from: 'web' }));
    expect(notes.drawn).toEqual(['HomeRoot', 'Bag', 'Web', 'Bag']);
  });

  it('starts afresh after a reset, and is not drawn where it is hidden', () => {
    go(to('Scan'));
    takeNotes();
    notes.drawn = [];
    go(resetAction(0, [to('Tabs')]));
    expect(notes.drawn).toEqual(['HomeRoot']);
    expect(takeNotes()).toEqual(['willBlur Scan', 'didBlur Scan', 'willFocus HomeRoot', 'didFocus HomeRoot']);
  });

  it('reads its parameters as they are now', () => {
    go(to('Bag', { from: 'home', count: 2 }));
    const { Bag } = notes.navigations;
    act(() => Bag?.setParams({ from: 'web' }));
    expect(Bag?.getParam('from')).toBe('web');
    expect(Bag?.getParam('count', 0)).toBe(2);
    expect(Bag?.getParam('count', 'none')).toBe('none');
    expect(Bag?.getParam('missing', false)).toBe(false);
  });

  it('goes back from its own place, and only once', () => {
    go(to('Bag'));
    go(to('Web'));
    act(() => {
      notes.navigations.Web?.goBack();
      notes.navigations.Web?.goBack();
    });
    expect(inUse()).toEqual(['Bag']);
  });
});
