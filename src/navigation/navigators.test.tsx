import { act, fireEvent, render, screen } from '@testing-library/react';
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { backAction, type NavigationAction, resetAction, setParamsAction } from '#/router/actions';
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
    go(to('OrderBag'));
    expect(screen.queryByText('HomeRoot')).not.toBeNull();
    expect(inUse()).toEqual(['OrderBag']);
    go(backAction());
    expect(screen.queryByText('OrderBag')).toBeNull();
    expect(inUse()).toEqual(['HomeRoot']);
  });

  it('works out the header anew when the state below changes', () => {
    go(to('CurbsideCheckIn'));
    expect(screen.queryByText('Step 1')).not.toBeNull();
    go(to('HomeProcessOrder'));
    expect(screen.queryByText('Step 2')).not.toBeNull();
  });

  it('shows that a screen is on its way', async () => {
    await act(async () => dispatch(to('StoreDetail')));
    expect(screen.queryByRole('progressbar')).not.toBeNull();
  });

  it('says that a screen is broken, and keeps the others', async () => {
    vi.spyOn(console, 'error').mockReturnValue();
    await act(async () => dispatch(to('StoreMapSwitcher')));
    expect(screen.queryByText('This Page Doesn’t Open')).not.toBeNull();
    go(backAction());
    expect(inUse()).toEqual(['HomeRoot']);
  });
});

describe('focus', () => {
  it('is told to nested screens too, when a movement begins and when it has ended', () => {
    expect(takeNotes()).toEqual(['willFocus HomeRoot', 'didFocus HomeRoot']);
    go(to('OrderBag'));
    expect(takeNotes()).toEqual(['willBlur HomeRoot', 'willFocus OrderBag', 'didBlur HomeRoot', 'didFocus OrderBag']);
    go(backAction());
    expect(takeNotes()).toEqual(['willBlur OrderBag', 'willFocus HomeRoot', 'didBlur OrderBag', 'didFocus HomeRoot']);
  });

  it('is lost at once by a screen that is taken away at once', () => {
    go(to('OrderBag'));
    takeNotes();
    go(to('Offline'));
    expect(takeNotes()).toEqual(['willBlur OrderBag', 'didBlur OrderBag', 'willFocus Offline', 'didFocus Offline']);
  });

  it('passes from tab to tab at once', () => {
    takeNotes();
    go(to('Scan'));
    expect(takeNotes()).toEqual(['willBlur HomeRoot', 'didBlur HomeRoot', 'willFocus Scan', 'didFocus Scan']);
  });

  it('is answered for as it is now, though nothing is drawn yet', () => {
    const { HomeRoot } = notes.navigations;
    act(() => {
      dispatch(to('OrderBag'));
      expect(HomeRoot?.isFocused()).toBe(false);
      dispatch(backAction());
      expect(HomeRoot?.isFocused()).toBe(true);
    });
  });
});

describe('a screen', () => {
  it('is drawn again only when its own route has changed', () => {
    go(to('OrderBag', { from: 'home' }));
    go(to('WebView'));
    expect(notes.drawn).toEqual(['HomeRoot', 'OrderBag', 'WebView']);
    go(setParamsAction('OrderBag', { from: 'web' }));
    expect(notes.drawn).toEqual(['HomeRoot', 'OrderBag', 'WebView', 'OrderBag']);
  });

  it('starts afresh after a reset, and is not drawn where it is hidden', () => {
    go(to('Scan'));
    takeNotes();
    notes.drawn = [];
    go(resetAction(0, [to('Tabs')]));
    expect(notes.drawn).toEqual(['HomeRoot']);
    expect(takeNotes()).toEqual(['willBlur Scan', 'didBlur Scan', 'willFocus HomeRoot', 'didFocus HomeRoot']);
  });

  it('keeps nothing that the customer did on it before a reset', () => {
    fireEvent.click(screen.getByText('HomeRoot: 0 taps'));
    expect(screen.queryByText('HomeRoot: 1 taps')).not.toBeNull();
    go(resetAction(0, [to('Tabs')]));
    expect(screen.queryByText('HomeRoot: 0 taps')).not.toBeNull();
  });

  it('reads its parameters as they are now', () => {
    go(to('OrderBag', { from: 'home', count: 2 }));
    const { OrderBag: bag } = notes.navigations;
    act(() => bag?.setParams({ from: 'web' }));
    expect(bag?.getParam('from')).toBe('web');
    expect(bag?.getParam('count', 0)).toBe(2);
    expect(bag?.getParam('count', 'none')).toBe('none');
    expect(bag?.getParam('missing', false)).toBe(false);
  });

  it('goes back from its own place, and only once', () => {
    go(to('OrderBag'));
    go(to('WebView'));
    act(() => {
      notes.navigations.WebView?.goBack();
      notes.navigations.WebView?.goBack();
    });
    expect(inUse()).toEqual(['OrderBag']);
  });
});

describe('a cover', () => {
  const tap = (name: string) => fireEvent.click(screen.getByRole('button', { name }));

  it('leaves what lies beneath as the customer left it, out of reach and silent', () => {
    go(to('OrderBag'));
    tap('OrderBag: 0 taps');
    notes.drawn = [];
    go(to('Offline'));
    expect(inUse()).toEqual(['Offline']);
    takeNotes();
    go(to('App'));
    expect(inUse()).toEqual(['OrderBag']);
    tap('OrderBag: 1 taps');
    expect(takeNotes()).toEqual(['willBlur Offline', 'didBlur Offline', 'willFocus OrderBag', 'didFocus OrderBag']);
    expect(notes.visits.filter(step => step.endsWith('OrderBag'))).toEqual(['begin OrderBag', 'resume OrderBag']);
    go(backAction());
    expect(notes.visits.at(-1)).toBe('end OrderBag');
  });

  it('leaves a page awake whose views are held, and no other', () => {
    go(to('OrderBag'));
    go(to('WebView'));
    notes.visits = [];
    go(to('Offline'));
    go(to('App'));
    expect(notes.visits.filter(step => !step.endsWith('Offline')).sort()).toEqual([
      'resume HomeRoot',
      'resume OrderBag',
    ]);
  });

  it('keeps nothing for who comes back to another flow', () => {
    tap('HomeRoot: 0 taps');
    go(to('Offline'));
    go(to('UnauthorizedFlow'));
    go(to('Offline'));
    go(to('App'));
    tap('HomeRoot: 0 taps');
  });
});
