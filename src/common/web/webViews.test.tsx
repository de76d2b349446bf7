import { fireEvent, render, screen } from '@testing-library/react';
import { Activity, type ReactNode } from 'react';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { of, throwError } from 'rxjs';
import { expect, it, onTestFinished, vi } from 'vitest';
import { drawScreen } from '#/navigation/drawScreen.testing';
import { onHardwareBack } from '#/platform/hardwareBack';
import { createTestNavigation } from '#/router/screen.testing';
import type { RouteParams } from '#/router/types';
import { readProvedAgeAction } from '#/state/actions/account/ageVerification';
import { heedProvedAgeEpic } from '#/state/epics/account/ageVerification';
import { createGetCustomerAccountEpic } from '#/state/epics/account/customerAccount';
import { startStore } from '#/state/store.testing';
import { UnconnectedWebViewAgeVerify, WebViewAgeVerifyScreen } from './WebViewAgeVerifyScreen';
import { WebViewScreen } from './WebViewScreen';
import { UnconnectedWebViewSweepstakes } from './WebViewSweepstakesScreen';

const PAGE = 'https://age.example.com/check?id=1';

const store = startStore();
const wrapper = ({ children }: { children: ReactNode }) => (
  <Provider store={store}>
    <SafeAreaInsetsContext value={{ top: 0, right: 0, bottom: 0, left: 0 }}>{children}</SafeAreaInsetsContext>
  </Provider>
);

const frame = () => screen.getByTitle<HTMLIFrameElement>('Web page');

/** What the page in the frame says. */
function say(data: string, origin = 'https://age.example.com') {
  fireEvent(window, new MessageEvent('message', { data, origin, source: frame().contentWindow }));
}

function openAgeCheck(params: RouteParams = {}) {
  const { navigation, actions } = createTestNavigation({ url: PAGE, ...params });
  const loads = { loadCustomerHome: vi.fn(), readProvedAge: vi.fn() };
  render(<UnconnectedWebViewAgeVerify navigation={navigation} {...loads} />, { wrapper });
  const moves = () => actions.filter(({ type }) => type !== 'SET_PARAMS');
  return { moves, ...loads };
}

const PASS = JSON.stringify({ event: 'CLOSE', status: 'PASS' });

it('hands the status of the age check on and closes', () => {
  const updateVerificationStatus = vi.fn();
  const { moves, loadCustomerHome } = openAgeCheck({ updateVerificationStatus });
  say(PASS);
  expect(loadCustomerHome).toHaveBeenCalledOnce();
  expect(updateVerificationStatus).toHaveBeenCalledExactlyOnceWith('PASS');
  expect(moves()).toEqual([{ type: 'BACK', key: 'Screen' }]);
});

it('leads a new customer on to the last step instead', () => {
  const updateVerificationStatus = vi.fn();
  const { moves, loadCustomerHome, readProvedAge } = openAgeCheck({
    updateVerificationStatus,
    navigateToRegister: true,
  });
  say(PASS);
  expect(moves()).toMatchObject([{ routeName: 'RegistrationStep3', params: { registration: true } }]);
  expect(loadCustomerHome).not.toHaveBeenCalled();
  expect(readProvedAge).not.toHaveBeenCalled();
  expect(updateVerificationStatus).not.toHaveBeenCalled();
});

it.each([
  ['another event', JSON.stringify({ event: 'READY', status: 'PASS' })],
  ['no JSON', 'CLOSE'],
  ['nothing', 'null'],
])('does not believe %s', (_, message) => {
  const { moves, loadCustomerHome } = openAgeCheck();
  say(message);
  expect(loadCustomerHome).not.toHaveBeenCalled();
  expect(moves()).toEqual([]);
});

it.each([
  ['another site that the customer went on to', 'https://age.example.com.evil.example'],
  ['the same site without encryption', 'http://age.example.com'],
])('is closed by %s, but takes no status from there', (_, origin) => {
  const updateVerificationStatus = vi.fn();
  const { moves } = openAgeCheck({ updateVerificationStatus });
  say(PASS, origin);
  expect(moves()).toEqual([{ type: 'BACK', key: 'Screen' }]);
  expect(updateVerificationStatus).not.toHaveBeenCalled();
});

const claimAge = () => say(PASS, 'https://result.example.com');
const closePage = () => fireEvent.click(screen.getByRole('button', { name: 'Close' }));

it.each([
  ['another site claims it, and the account knows it', claimAge, 'VERIFIED', [['PASS']]],
  ['another site claims it, and the account doesn’t know it', claimAge, 'UNVERIFIED', []],
  ['the page is closed, and the account knows it', closePage, 'VERIFIED', [['PASS']]],
  ['the page is closed, and the account doesn’t know it', closePage, 'UNVERIFIED', []],
])('lets the account decide on an age where %s', (_, leave, verificationStatus, told) => {
  const verifications = [{ verificationStatus, verificationMethod: 'VERATAD' }];
  const readAccount = () => of({ customerId: '100021', verifications, httpStatus: 200 });
  const ownStore = startStore(heedProvedAgeEpic, createGetCustomerAccountEpic(readAccount));
  const updateVerificationStatus = vi.fn();
  const { navigation, actions } = createTestNavigation({ url: PAGE, updateVerificationStatus });
  drawScreen(ownStore, <WebViewAgeVerifyScreen navigation={navigation} />);
  leave();
  expect(actions.at(-1)).toEqual({ type: 'BACK', key: 'Screen' });
  expect(updateVerificationStatus.mock.calls).toEqual(told);
});

it('asks the account for the age again when it doesn’t answer', () => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  const verifications = [{ verificationStatus: 'VERIFIED', verificationMethod: 'VERATAD' }];
  const readAccount = vi
    .fn<Parameters<typeof createGetCustomerAccountEpic>[0]>(() =>
      of({ customerId: '100021', verifications, httpStatus: 200 }),
    )
    .mockReturnValueOnce(throwError(() => ({ error: 'Error-0', description: '' })));
  const updateVerificationStatus = vi.fn();
  const { dispatch } = startStore(heedProvedAgeEpic, createGetCustomerAccountEpic(readAccount));
  dispatch(readProvedAgeAction(updateVerificationStatus));
  expect(updateVerificationStatus).not.toHaveBeenCalled();
  vi.advanceTimersByTime(60_000);
  expect(updateVerificationStatus.mock.calls).toEqual([['PASS']]);
  expect(readAccount).toHaveBeenCalledTimes(2);
});

it('takes no back button while an age is checked', () => {
  const leave = vi.fn(() => true);
  const back = onHardwareBack(leave);
  openAgeCheck();
  fireEvent.keyDown(window, { key: 'Escape' });
  back.remove();
  expect(leave).not.toHaveBeenCalled();
});

it('steps back through the page before it leaves the screen', () => {
  const back = vi.spyOn(window.history, 'back').mockReturnValue();
  const { navigation } = createTestNavigation({ url: PAGE });
  render(<WebViewScreen navigation={navigation} />, { wrapper });
  const goBack = navigation.getParam('goBack', () => true);

  fireEvent.load(frame());
  fireEvent.load(frame());
  expect(goBack()).toBe(true);
  expect(back).toHaveBeenCalledOnce();
  expect(navigation.getParam('wasDismissed')).toBe(true);

  fireEvent.load(frame());
  expect(goBack()).toBe(false);
  expect(back).toHaveBeenCalledOnce();
  expect(navigation.getParam('wasDismissed')).toBe(false);
});

it('asks for the rewards again with each step in a game, and after it', () => {
  const { navigation, actions } = createTestNavigation({ url: PAGE });
  const getRewards = vi.fn();
  render(<UnconnectedWebViewSweepstakes navigation={navigation} getRewards={getRewards} />);
  fireEvent.load(frame());
  expect(getRewards).not.toHaveBeenCalled();
  fireEvent.load(frame());
  expect(getRewards).toHaveBeenCalledOnce();
  navigation.getParam('onClose', () => {})();
  expect(getRewards).toHaveBeenCalledTimes(2);
  expect(actions.at(-1)).toEqual({ type: 'BACK', key: 'Screen' });
});

it('tells what follows from a page once it has closed, and not while the offline pages cover it', () => {
  const { navigation, close } = createTestNavigation({ url: PAGE, closingAction: { type: 'REAUTHORIZE' } });
  const page = <WebViewScreen navigation={navigation} />;
  const { rerender, unmount } = render(<Activity>{page}</Activity>, { wrapper });
  store.dispatched.length = 0;
  for (const mode of ['hidden', 'visible'] as const) rerender(<Activity mode={mode}>{page}</Activity>);
  expect(store.dispatched).toEqual([]);
  close();
  unmount();
  expect(store.dispatched).toEqual([{ type: 'REAUTHORIZE' }]);
});

it('loads nothing but pages of the web', () => {
  const { navigation } = createTestNavigation({ url: 'javascript:alert(1)' });
  render(<WebViewScreen navigation={navigation} />, { wrapper });
  expect(frame().src).toBe('about:blank');
});
