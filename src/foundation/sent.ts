/** What a server sends: any field can be missing, or null. */
export type Sent<Fields> = { readonly [Name in keyof Fields]?: Fields[Name] | null };

/** What a parser returns: a forgotten field doesn't compile, be it optional. `SentFields` pass as they came. */
export type Parsed<Fields, SentFields = unknown> = Fields & Record<Exclude<keyof Fields, keyof SentFields>, unknown>;

/** One gateway writes 25, another "25" or "25.00". */
export type SentNumber = string | number;

/** Nothing for what is missing, or says no number. */
export function readNumber(sent?: SentNumber | null): number | undefined {
  const value = sent === '' ? Number.NaN : Number(sent ?? Number.NaN);
  return Number.isFinite(value) ? value : undefined;
}

/** A list can be missing, and have gaps. */
type SentList<Entry> = readonly (Entry | null | undefined)[] | null | undefined;

export const entriesOf = <Entry extends object>(list: SentList<Entry>): Entry[] =>
  Array.isArray(list) ? list.flatMap(entry => entry ?? []) : [];
