// The phone remembers how many start-ups have shown an announcement, for as long as the server lists it.
import { PlainLocalStorage } from '#/foundation/constants';
import { getPlainItem, setPlainItem } from '#/foundation/localStorage';
import type { SeenSpotlightMessage, SpotlightMessage } from '#/state/actions/app/spotlight';

type Messages = readonly SpotlightMessage[];
type SeenMessages = readonly SeenSpotlightMessage[];

const has = (messages: Messages, { messageId }: SpotlightMessage) =>
  messages.some(message => message.messageId === messageId);

const isDue = ({ recurrence, viewCount }: SeenSpotlightMessage) => recurrence !== undefined && recurrence >= viewCount;

export const readSeenSpotlights = async () =>
  (await getPlainItem<SeenMessages>(PlainLocalStorage.READ_STRUCTURED_MESSAGES)) ?? [];

/** Counts this start-up and gives the messages seen before it. A count that can't be kept costs one more showing. */
export function updateSpotlightStore(messages: Messages, seen: SeenMessages): SeenMessages {
  const counted = seen
    .filter(message => has(messages, message))
    .map(message => (isDue(message) ? { ...message, viewCount: message.viewCount + 1 } : message));
  const first = messages.filter(message => !has(seen, message)).map(message => ({ ...message, viewCount: 1 }));
  setPlainItem(PlainLocalStorage.READ_STRUCTURED_MESSAGES, [...counted, ...first]).catch(() => {});
  return counted;
}

/** What to show this time: the repeated ones as they first came, then the new ones. */
export const parseSpotlights = (messages: Messages, counted: SeenMessages): Messages => [
  ...counted.filter(isDue),
  ...messages.filter(message => !has(counted, message)),
];
