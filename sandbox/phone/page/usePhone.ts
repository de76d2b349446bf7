import { useCallback, useEffect, useEffectEvent, useRef, useState } from 'react';
import { post } from './post';
import { setStored, useStored } from './stored';
import { useCar } from './useCar';
import { type Notice, useNews } from './useNews';

export type PhoneOs = 'android' | 'ios';

export type Phone = ReturnType<typeof usePhone>;

/** The place of the phone's own settings in the page. */
export const SETTINGS = 'settings';
const PERMISSIONS = 'ruvoPhonePermissions';

const askedOs = (): PhoneOs => (new URLSearchParams(location.search).get('os') === 'ios' ? 'ios' : 'android');

/** The phone around the app: what it is, what it does, and how it talks to the app inside. */
export function usePhone() {
  const app = useRef<HTMLIFrameElement>(null);
  const [os, setOs] = useState(askedOs);
  const [isInApp, setIsInApp] = useState(true);
  const [isRunning, setIsRunning] = useState(true);
  /** What the app is started with, in its address. */
  const [opening, setOpening] = useState<Record<string, string>>({});
  const [isOnline, setIsOnline] = useState(true);
  /** Each start of the app has its own number. */
  const [start, setStart] = useState(1);
  const permissions = useStored(PERMISSIONS);

  const tellApp = useCallback((type: string, detail: object = {}) => {
    app.current?.contentWindow?.postMessage({ ...detail, source: 'ruvo-phone', type }, location.origin);
  }, []);

  const leaveApp = useCallback(() => {
    setIsInApp(false);
    tellApp('leaveApp');
  }, [tellApp]);

  const returnToApp = () => {
    setIsInApp(true);
    tellApp('returnToApp');
  };

  const startApp = (withThis: typeof opening = {}) => {
    setOpening(withThis);
    setIsRunning(true);
    setIsInApp(true);
    setStart(count => count + 1);
  };

  const news = useNews({
    isInApp,
    maySend: permissions.notifications === 'granted',
    handOn: message => tellApp('pushMessage', message),
  });
  const hearNews = useEffectEvent(news.hear);
  const car = useCar();

  useEffect(() => {
    const hear = ({ source, data }: MessageEvent) => {
      if (source !== app.current?.contentWindow || data?.source !== 'ruvo-app') return;
      if (data.type === 'leaveApp') leaveApp();
      if (data.type === 'openSettings') document.getElementById(SETTINGS)?.focus();
      hearNews(data);
    };
    window.addEventListener('message', hear);
    return () => window.removeEventListener('message', hear);
  }, [leaveApp]);

  useEffect(() => {
    fetch('/sandbox/network')
      .then(answer => answer.json())
      .then(({ online }) => setIsOnline(online));
  }, []);

  return {
    app,
    os,
    start,
    isInApp,
    isOnline,
    mayLocate: permissions.location === 'granted',
    mayLocateAlways: permissions.backgroundLocation === 'granted',
    isRunning,
    opening,
    maySend: permissions.notifications === 'granted',
    news,
    car,
    tellApp,
    leaveApp,
    returnToApp: () => (isRunning ? returnToApp() : startApp()),
    /** As when it is swiped away: the next start is a cold one. */
    closeApp() {
      setIsInApp(false);
      setIsRunning(false);
    },
    openNotice(notice: Notice) {
      news.drop(notice);
      const { message } = notice;
      if (!isRunning) return startApp(message && { push: JSON.stringify(message) });
      returnToApp();
      if (message) tellApp('pushOpened', message);
    },
    openLink(url: string) {
      if (!isRunning) return startApp({ link: url });
      if (!isInApp) returnToApp();
      tellApp('openLink', { url });
    },
    become(next: PhoneOs) {
      history.replaceState(null, '', next === 'ios' ? '?os=ios' : '/');
      setOs(next);
      news.forget();
      startApp();
    },
    async setOnline(online: boolean) {
      setIsOnline(online);
      await post('/sandbox/network', { online });
    },
    setMayLocate(mayLocate: boolean) {
      const location = mayLocate ? 'granted' : 'blocked';
      // Who may not in use may not at any other time.
      setStored(PERMISSIONS, { ...permissions, location, ...(!mayLocate && { backgroundLocation: 'blocked' }) });
    },
    setMayLocateAlways(mayLocate: boolean) {
      const backgroundLocation = mayLocate ? 'granted' : 'blocked';
      setStored(PERMISSIONS, { ...permissions, backgroundLocation, ...(mayLocate && { location: 'granted' }) });
    },
    setMaySend: (maySend: boolean) =>
      setStored(PERMISSIONS, { ...permissions, notifications: maySend ? 'granted' : 'blocked' }),
    /** A phone out of its box and a world that nobody has touched. */
    async reset() {
      await post('/sandbox/reset');
      localStorage.clear();
      sessionStorage.clear();
      news.forget();
      setIsOnline(true);
      startApp();
    },
  };
}
