/*
 * Polls the sandbox for the latest analytics events and lists them in a card that shows just the
 * newest name while it is folded. Each answer replaces the whole list, so nothing has to be
 * merged.
 */
import { useEffect, useState } from 'react';
import type { AnalyticsEvent } from '../../world/records';

const SHOWN = 40;
const PERIOD_MS = 1500;

/** The newest first. */
function useEvents() {
  const [events, setEvents] = useState<AnalyticsEvent[]>([]);
  useEffect(() => {
    // A hidden tab skips its turn but the timer runs on, so the list catches up within 1.5 seconds
    // of its return. A failed request leaves the old list standing.
    const read = async () => {
      if (document.hidden) return;
      const answer = await fetch(`/sandbox/events?latest=${SHOWN}`).catch(() => undefined);
      if (answer?.ok) setEvents((await answer.json()).reverse());
    };
    // The interval first fires after a whole period, so the first reading is started by hand.
    read();
    const timer = setInterval(read, PERIOD_MS);
    return () => clearInterval(timer);
  }, []);
  return events;
}

const timeOf = ({ receivedAt }: AnalyticsEvent) => new Date(receivedAt).toLocaleTimeString();

/**
 * Strings appear without quotes, other values as JSON; an event without fields gets an empty list.
 */
const Fields = ({ fields = {} }: Pick<AnalyticsEvent, 'fields'>) => (
  <dl>
    {Object.entries(fields).map(([name, value]) => (
      <div key={name}>
        <dt>{name}</dt>
        <dd>{typeof value === 'string' ? value : JSON.stringify(value)}</dd>
      </div>
    ))}
  </dl>
);

/** What the app tells the analytics services: one quiet line that opens. */
export function Events() {
  const events = useEvents();
  const [latest] = events;
  return (
    <details className="card events">
      <summary>
        <span>Analytics</span>
        <span className="latest">{latest?.name ?? 'Nothing yet'}</span>
      </summary>
      <ol>
        {events.map(event => (
          <li key={event.id}>
            <strong>{event.name}</strong>
            <small>
              {timeOf(event)} · {event.service}
            </small>
            <Fields fields={event.fields} />
          </li>
        ))}
      </ol>
    </details>
  );
}
