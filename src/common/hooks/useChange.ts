import { useEffect, useEffectEvent, useRef } from 'react';

/** Tells of each change of a value, with what it was before. The first value is no change. */
export function useChange<Value>(value: Value, tell: (now: Value, before: Value) => void) {
  const onChange = useEffectEvent(tell);
  const known = useRef(value);
  useEffect(() => {
    const before = known.current;
    if (Object.is(before, value)) return;
    known.current = value;
    onChange(value, before);
  }, [value]);
}
