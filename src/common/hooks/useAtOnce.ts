import { useState } from 'react';

type Options<Value> = {
  /** What the store knows. */
  value: Value;
  /** Whether the store waits for an answer to the change. */
  isSaving: boolean;
  save: (value: Value) => void;
};

/** For a heart, a switch or a quantity: it shows what was chosen at once, and goes back if that couldn't be saved. */
export function useAtOnce<Value extends string | number | boolean>({ value, isSaving, save }: Options<Value>) {
  const [chosen, setChosen] = useState<{ value: Value }>();
  const [hasFailed, setHasFailed] = useState(false);

  if (chosen && !isSaving) {
    setChosen(undefined);
    setHasFailed(chosen.value !== value);
  }
  const choose = (next: Value) => {
    save(next);
    setChosen({ value: next });
    setHasFailed(false);
  };
  return { shown: chosen ? chosen.value : value, choose, hasFailed };
}
