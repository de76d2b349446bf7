/** What a server sends: any field can be missing, or null. */
export type Sent<Fields> = { readonly [Name in keyof Fields]?: Fields[Name] | null };

/** A list can be missing, and have gaps. */
type SentList<Entry> = readonly (Entry | null | undefined)[] | null | undefined;

export const entriesOf = <Entry extends object>(list: SentList<Entry>): Entry[] =>
  (list ?? []).flatMap(entry => entry ?? []);
