// What a browser lacks and the app expects of its phone.
import { screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { showAlert } from './alert';
import { getAppState, onAppStateChange } from './appState';
import { onHardwareBack } from './hardwareBack';
import { dismissKeyboard, onKeyboardHide, onKeyboardShow } from './keyboard';
import { canOpenLink, openLink } from './links';
import { pressWithKeys } from './pressKeys';

/**
 * Takes the place of `parent`, so that whatever the app posts to the window around it lands in a
 * mock.
 */
const frame = { postMessage: vi.fn() };
beforeEach(() => {
  // One mock serves all tests, so earlier calls must go: the alert test expects no post at all,
  // and a `leaveApp` from before would fail it.
  frame.postMessage.mockClear();
  vi.stubGlobal('parent', frame);
});
afterEach(() => {
  vi.unstubAllGlobals();
  document.body.replaceChildren();
});

/**
 * Plays a message to the page. By default it has the right source and the right origin, so a test
 * can spoil one and leave the other as it should be. Listeners run before `dispatchEvent` returns,
 * so the outcome can be checked on the next line.
 */
function receive(data: object, { source = frame as object, origin = window.location.origin } = {}) {
  const message = new MessageEvent('message', { data, origin });
  // By the DOM standard the constructor takes only a window, a port or a service worker as source.
  // `frame` is a plain object, so it is laid over the finished event.
  Object.defineProperty(message, 'source', { value: source });
  window.dispatchEvent(message);
}

const pressBack = () => receive({ source: 'ruvo-phone', type: 'hardwareBack' });

it('asks the newest back listener first, and ends with the one that handles the press', () => {
  const asked: string[] = [];
  // `push` gives the new length, which is above zero, so the listener notes its name and then
  // answers `isHandled`.
  const listen = (name: string, isHandled: boolean) => onHardwareBack(() => asked.push(name) > 0 && isHandled);
  const registrations = [listen('app', true), listen('screen', true), listen('dialog', false)];
  pressBack();
  expect(asked).toEqual(['dialog', 'screen']);
  // Without `screen`, the press that `dialog` declines falls through to `app`. Escape counts as
  // the same press as the phone's message.
  registrations[1]?.remove();
  window.dispatchEvent(new KeyboardEvent('keydown', { key: 'Escape' }));
  expect(asked).toEqual(['dialog', 'screen', 'dialog', 'app']);
  // `screen` is removed for the second time here, which must do no harm.
  for (const { remove } of registrations) remove();
});

// The field keeps its keys from bubbling, so a listener that waited for them at the window would
// miss Escape. Inside a dialog it must still arrive, once; on a plain page it stays with the
// field.
it.each([
  ['in a dialog', '<div role="dialog"><input></div>', 1],
  ['on a page', '<div><input></div>', 0],
])('hears the Escape key from a text field %s', async (_, markup, times) => {
  document.body.innerHTML = markup;
  const field = document.querySelector('input');
  // As the app's text fields do.
  field?.addEventListener('keydown', event => event.stopPropagation());
  const listener = vi.fn(() => true);
  const { remove } = onHardwareBack(listener);
  field?.focus();
  await userEvent.keyboard('{Escape}');
  remove();
  expect(listener).toHaveBeenCalledTimes(times);
});

// Holds only while no listener is left over, which is why the other tests remove theirs.
it('leaves the app when nobody handles the press', () => {
  pressBack();
  expect(frame.postMessage).toHaveBeenCalledWith({ source: 'ruvo-app', type: 'leaveApp' }, window.location.origin);
});

// Each row spoils one mark of the sender and keeps the other, so neither the source nor the origin
// is enough alone.
it.each([
  ['another window', { source: {} }],
  ['another site', { origin: 'https://elsewhere.example' }],
])('does not obey %s', (_, sender) => {
  const listener = vi.fn(() => true);
  const { remove } = onHardwareBack(listener);
  receive({ source: 'ruvo-phone', type: 'hardwareBack' }, sender);
  expect(listener).not.toHaveBeenCalled();
  remove();
});

it('is in the background while the customer is out of the app or the page out of sight', () => {
  const states: string[] = [];
  const { remove } = onAppStateChange(state => states.push(state));
  const show = (visibility: DocumentVisibilityState) => {
    // The event says only that something changed, so the getter must give the new value before it
    // is dispatched.
    vi.spyOn(document, 'visibilityState', 'get').mockReturnValue(visibility);
    document.dispatchEvent(new Event('visibilitychange'));
  };
  receive({ source: 'ruvo-phone', type: 'leaveApp' });
  // The customer is still out of the app, so hiding and showing the page adds no state. After
  // `returnToApp` the same two steps add `background` and `active`.
  show('hidden');
  show('visible');
  expect(getAppState()).toBe('background');
  receive({ source: 'ruvo-phone', type: 'returnToApp' });
  show('hidden');
  show('visible');
  remove();
  expect(states).toEqual(['background', 'active', 'background', 'active']);
});

it('has a keyboard while a text field has the focus', () => {
  document.body.innerHTML = '<input id="name"><textarea id="note"></textarea><input id="agree" type="checkbox">';
  const events: string[] = [];
  const registrations = [onKeyboardShow(() => events.push('show')), onKeyboardHide(() => events.push('hide'))];
  const focus = (id: string) => document.getElementById(id)?.focus();
  // A checkbox brings up no keyboard, so the first `show` comes from `name`. Going on to `note`
  // leaves the keyboard up and reports nothing.
  focus('agree');
  focus('name');
  focus('note');
  dismissKeyboard();
  expect(events).toEqual(['show', 'hide']);
  focus('note');
  focus('agree');
  expect(events).toEqual(['show', 'hide', 'show', 'hide']);
  for (const { remove } of registrations) remove();
});

it('presses a choice by Space and a link in a text by Enter, once however long the key is held', async () => {
  // The arrow test below makes no such call itself, so run alone it starts without this one.
  pressWithKeys();
  document.body.innerHTML =
    '<div role="radio" tabindex="0"></div><div role="listitem" tabindex="0"></div><span role="link" tabindex="0"></span>';
  const pressed: (string | null)[] = [];
  for (const element of document.querySelectorAll<HTMLElement>('[role]')) {
    element.onclick = () => pressed.push(element.getAttribute('role'));
    element.focus();
    // Both keys are held for three repeats on each element. The radio answers to Space only, the
    // link to Enter only and the list item to neither, which leaves one click each for two of
    // them.
    await userEvent.keyboard('[Space>3/][Enter>3/]');
  }
  expect(pressed).toEqual(['radio', 'link']);
});

it.each([
  ['chooses', '', ['Fill Up', '$20', 'Fill Up']],
  ['only looks', 'data-leads-on', []],
])('%s with the arrows among radio buttons, round and round', async (_, kind, expected) => {
  document.body.innerHTML = `<div role="radiogroup" ${kind}>
    <div role="radio" tabindex="0">$20</div><div role="radio" aria-disabled="true">$50</div>
    <div role="radio" tabindex="0">Fill Up</div></div>`;
  const chosen: (string | null)[] = [];
  document.body.onclick = ({ target }) => target instanceof HTMLElement && chosen.push(target.textContent);
  document.querySelector<HTMLElement>('[role="radio"]')?.focus();
  // From $20, down skips the disabled $50 to Fill Up, right goes round to $20, and up goes round
  // the other way to Fill Up. With `data-leads-on` the focus takes the same way, but nothing is
  // clicked.
  await userEvent.keyboard('{ArrowDown}{ArrowRight}{ArrowUp}');
  expect(document.activeElement?.textContent).toBe('Fill Up');
  expect(chosen).toEqual(expected);
});

// The scheme counts whole and in either case: `TEL:` passes, while `telprompt:` doesn't, though it
// begins alike.
it.each([
  ['https://ruvo.example', true],
  ['TEL:+15550199', true],
  ['waze://?q=here', false],
  ['telprompt://5550199', false],
  ['ruvo.example', false],
])('can open %s: %s', async (url, isOpened) => {
  expect(await canOpenLink(url)).toBe(isOpened);
});

it('fails to open what the phone has no app for', async () => {
  const open = vi.spyOn(window, 'open').mockReturnValue(null);
  await expect(openLink('waze://?q=here')).rejects.toThrow('waze:');
  expect(open).not.toHaveBeenCalled();
});

it('shows an alert that only its buttons end', async () => {
  const leave = vi.fn();
  showAlert('Leave?', 'Your bag is lost.', [
    { text: 'Stay', style: 'cancel' },
    { text: 'Leave', onPress: leave },
  ]);
  await screen.findByRole('alertdialog', { name: 'Leave?', description: 'Your bag is lost.' });
  pressBack();
  await userEvent.keyboard('{Escape}');
  // Had either press got past the alert, `leaveApp` would have been posted, as no other listener
  // is there.
  expect(frame.postMessage).not.toHaveBeenCalled();
  await userEvent.click(screen.getByRole('button', { name: 'Leave' }));
  expect(screen.queryByRole('alertdialog')).toBeNull();
  expect(leave).toHaveBeenCalledOnce();
});
