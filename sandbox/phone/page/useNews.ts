import { useState } from 'react';
import type { Push } from '../../world/pushes';
import { useMessages } from './useMessages';

/** What stands on the phone until somebody taps it: a message of the chain, or a note of the app's own. */
export type Notice = Pick<Push, 'title' | 'body'> & { id: string; message?: Push };

/** How an order stands, on an iPhone's lock screen. */
export type Activity = { id: string; title: string; subtitle: string };

const BANNER_MS = 6000;

const toNotice = (message: Push): Notice => ({ ...message, id: message.messageId, message });

type Options = { isInApp: boolean; maySend: boolean; handOn: (message: Push) => void };

/** What reaches the phone's owner, in the app or out of it. */
export function useNews({ isInApp, maySend, handOn }: Options) {
  const [notices, setNotices] = useState<Notice[]>([]);
  const [banner, setBanner] = useState<Notice>();
  const [activities, setActivities] = useState<Activity[]>([]);

  const drop = (notice: Notice) => setNotices(others => others.filter(({ id }) => id !== notice.id));
  const keep = (notice: Notice) => maySend && setNotices(others => [notice, ...others]);

  useMessages(message => (isInApp ? handOn(message) : keep(toNotice(message))));

  function show(notice: Notice) {
    keep(notice);
    if (!maySend || !isInApp) return;
    setBanner(notice);
    setTimeout(() => setBanner(shown => (shown === notice ? undefined : shown)), BANNER_MS);
  }

  return {
    notices,
    banner,
    activities,
    drop,
    forget() {
      setNotices([]);
      setActivities([]);
    },
    /** The app has something to say to a phone. */
    hear({ type, ...detail }: { type: string; [detail: string]: unknown }) {
      if (type === 'note') show({ id: crypto.randomUUID(), title: String(detail.title), body: String(detail.body) });
      if (type !== 'activity') return;
      const id = String(detail.activityId);
      const { title, subtitle } = Object(detail.face);
      const shown = title ? [{ id, title: String(title), subtitle: String(subtitle) }] : [];
      setActivities(before => [...before.filter(activity => activity.id !== id), ...shown]);
    },
  };
}
