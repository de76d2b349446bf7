/*
 * Draws the picker in a browser, as a sheet or as a dialog depending on phone.os. In the dialog, a
 * press on the covered children opens the overlay, and both a chosen row and a dismissal of the
 * overlay end in the same close step. Only the open state is held here; the selected value stays
 * with the caller, who learns of a new one through onChange.
 */
import { type CSSProperties, useState } from 'react';
import { Overlay } from './overlay';
import { phone } from './phone';
import type { PickerProps } from './picker';
import { PressCover } from './pressCover';
import { SheetPicker } from './sheetPicker';

/** Android's way to choose: a list in the middle of the screen that closes with the choice. */
function DialogPicker<Value>(props: PickerProps<Value>) {
  const { items, selectedValue, onChange, onOpen, onClose, accessibilityLabel, testID, children } = props;
  const [isOpen, setIsOpen] = useState(false);
  const open = () => {
    onOpen?.();
    setIsOpen(true);
  };
  const close = () => {
    setIsOpen(false);
    onClose?.();
  };
  const choose = (value: Value) => {
    // The list closes first, so onClose is called before onChange. Choosing the row that is
    // already selected calls onClose alone. Values are compared by identity, so an equal but newly
    // built object counts as a change.
    close();
    if (value !== selectedValue) onChange(value);
  };

  return (
    <>
      <PressCover accessibilityLabel={accessibilityLabel} onPress={open} testID={testID}>
        {children}
      </PressCover>
      <Overlay place="middle" isOpen={isOpen} onClose={close} accessibilityLabel={accessibilityLabel}>
        <div role="listbox" aria-label={accessibilityLabel} style={LIST}>
          {items.map(({ label, value, color = '#1d1b1b' }, place) => (
            <button
              // biome-ignore lint/suspicious/noArrayIndexKey: the place is what names a row
              key={place}
              type="button"
              role="option"
              aria-selected={value === selectedValue}
              aria-label={label || 'None'}
              onClick={() => choose(value)}
              style={{ ...ROW, color }}
            >
              <span style={value === selectedValue ? CHOSEN : DOT} />
              {label}
            </button>
          ))}
        </div>
      </Overlay>
    </>
  );
}

/**
 * DialogPicker keeps its state in a component of its own, so this branch calls no hook
 * conditionally.
 */
export function Picker<Value>(props: PickerProps<Value>) {
  return phone.os === 'ios' ? <SheetPicker {...props} /> : <DialogPicker {...props} />;
}

/**
 * Nine rows of 52 make 468, and the padding of 12 above and below brings that to 492, as
 * border-box counts it in. Longer lists scroll.
 */
const LIST: CSSProperties = {
  width: 300,
  // Nine rows, as many as there are quantities of an item.
  maxHeight: 'min(492px, 80vh)',
  padding: '12px 0',
  boxSizing: 'border-box',
  overflowY: 'auto',
  borderRadius: 28,
  background: '#f7f2f2',
};
const ROW: CSSProperties = {
  display: 'flex',
  alignItems: 'center',
  gap: 16,
  width: '100%',
  minHeight: 52,
  padding: '8px 24px',
  border: 0,
  background: 'none',
  font: '16px/24px system-ui, Roboto, sans-serif',
  textAlign: 'left',
  cursor: 'pointer',
};
const DOT: CSSProperties = {
  flex: 'none',
  width: 20,
  height: 20,
  boxSizing: 'border-box',
  border: '2px solid #5e5a5a',
  borderRadius: '50%',
};
/**
 * Both rings measure 20 across, so labels don't shift; the thicker border merely shrinks the hole
 * from 16 to 8.
 */
const CHOSEN: CSSProperties = { ...DOT, border: '6px solid #a3262b' };
