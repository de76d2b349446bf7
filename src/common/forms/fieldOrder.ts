import { createContext, type RefObject, useContext, useLayoutEffect } from 'react';
import type { AnimatedTextInputHandle } from '../fields/AnimatedTextInput';

type Field = RefObject<AnimatedTextInputHandle | null>;

/** The text fields of a form from top to bottom. The form makes it anew at each drawing, and all of them enter again. */
export const FieldOrder = createContext<Field[]>([]);

/** Enters a field, and gives what moves on from it. */
export function useNextField(field: Field) {
  const fields = useContext(FieldOrder);
  useLayoutEffect(() => {
    fields.push(field);
    return () => void fields.splice(fields.indexOf(field), 1);
  }, [fields, field]);
  return () => fields[fields.indexOf(field) + 1]?.current?.focus();
}
