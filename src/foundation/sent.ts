import { unreadableReply } from './errorDefinitions';

/** What a server sends: any field can be missing, or null. */
export type Sent<Fields> = { readonly [Name in keyof Fields]?: Fields[Name] | null };

/** A list can be missing, and have gaps. */
type SentList<Entry> = readonly (Entry | null | undefined)[] | null | undefined;

export const entriesOf = <Entry extends object>(list: SentList<Entry>): Entry[] =>
  Array.isArray(list) ? list.flatMap(entry => entry ?? []) : [];

/** The list that a reply is about. Without it the reply has failed: an empty list is another thing. */
export function requireEntries<Entry extends object>(list: SentList<Entry>): Entry[] {
  if (!Array.isArray(list)) throw unreadableReply;
  return entriesOf(list);
}
