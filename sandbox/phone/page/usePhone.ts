import { useCallback, useEffect, useEffectEvent, useRef, useState } from 'react';
import { post } from './post';
import { useCar } from './useCar';
import { type Notice, useNews } from './useNews';
import { usePermissions } from './usePermissions';

export type PhoneOs = 'android' | 'ios';

export type Phone = ReturnType<typeof usePhone>;

/** The place of the phone's own settings in the page. */
export const SETTINGS = 'settings';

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
  const permissions = usePermissions();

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
    maySend: permissions.maySend,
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
    isRunning,
    opening,
    news,
    car,
    ...permissions,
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
