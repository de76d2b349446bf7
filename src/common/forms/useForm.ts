import { useState } from 'react';

/** What is wrong with each field, in the words that stand under it. */
type Wrongs<Values> = Partial<Record<keyof Values, string | false>>;

type Entry = string | boolean | null;

/**
 * What is typed into a form, over what is stored. Everything is checked at every drawing, but a field is called wrong only
 * once the customer has left it.
 */
export function useForm<Values extends Record<string, Entry>>(
  stored: Values,
  check: (values: Values) => Wrongs<Values> = () => ({}),
) {
  const [edits, setEdits] = useState<Partial<Values>>({});
  // What is stored by now is no longer an edit, so that a later answer shows.
  const open = Object.entries(edits).filter(([name, entry]) => entry !== stored[name]);
  if (open.length < Object.keys(edits).length) setEdits(Object.fromEntries(open) as Partial<Values>);
  const [left, setLeft] = useState<readonly (keyof Values)[]>([]);
  const values: Values = { ...stored, ...edits };
  const wrongs = check(values);
  const names: (keyof Values)[] = Object.keys(values);
  const firstWrong = names.find(name => wrongs[name]);
  const changed = names.filter(name => values[name] !== stored[name]);

  const edit = (change: Partial<Values>) => setEdits(current => ({ ...current, ...change }));
  const leave = (name: keyof Values) => setLeft(current => (current.includes(name) ? current : [...current, name]));
  const errorOf = (name: keyof Values) => left.includes(name) && wrongs[name];

  return {
    values,
    /** What differs from what is stored. A save that failed changes nothing in it. */
    changes: Object.fromEntries(changed.map(name => [name, values[name]])) as Partial<Values>,
    hasChanged: changed.length > 0,
    /** The first thing that is wrong, for the line above the main button. */
    wrong: firstWrong !== undefined && wrongs[firstWrong],
    edit,
    errorOf,
    /** For a `FormField`. */
    field: (name: keyof Values) => ({
      value: String(values[name] ?? ''),
      error: errorOf(name),
      onEdit: (text: string) => edit({ [name]: text } as Partial<Values>),
      onBlur: () => leave(name),
    }),
    leave,
    /** Calls everything wrong that is, left or not. */
    showAll: () => setLeft(names),
  };
}
