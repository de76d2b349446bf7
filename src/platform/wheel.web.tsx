import { type KeyboardEvent, type MouseEvent, useEffect, useLayoutEffect, useRef } from 'react';
import type { WheelProps } from './wheel';

const ROW = 40;
const ROWS_SEEN = 5;
/** A wheel that hasn't turned for so long has stopped. */
const STOP_MS = 90;

const STEPS: Record<string, number> = { ArrowUp: -1, ArrowDown: 1, PageUp: -ROWS_SEEN, PageDown: ROWS_SEEN };

export function Wheel({ rows, selected, onSelect, accessibilityLabel }: WheelProps) {
  const wheel = useRef<HTMLDivElement>(null);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const current = useRef(selected);

  // After every drawing: the owner may have refused the row to which it was turned.
  useLayoutEffect(() => {
    current.current = selected;
    if (!wheel.current) return;
    wheel.current.scrollTop = selected * ROW;
    // It begins in its place, and turns from then on.
    wheel.current.style.scrollBehavior = 'smooth';
  });
  useEffect(() => () => clearTimeout(timer.current), []);

  const select = (place: number) => {
    const within = Math.min(Math.max(place, 0), rows.length - 1);
    if (within === current.current) return;
    current.current = within;
    onSelect(within);
  };
  const onScroll = () => {
    clearTimeout(timer.current);
    timer.current = setTimeout(() => select(Math.round((wheel.current?.scrollTop ?? 0) / ROW)), STOP_MS);
  };
  const onClick = ({ target }: MouseEvent) => {
    if (target instanceof HTMLElement && target.dataset.place) select(Number(target.dataset.place));
  };
  const onKeyDown = (event: KeyboardEvent) => {
    const step = STEPS[event.key];
    if (step === undefined) return;
    event.preventDefault();
    select(selected + step);
  };

  return (
    <div
      ref={wheel}
      role="listbox"
      aria-label={accessibilityLabel}
      tabIndex={0}
      onScroll={onScroll}
      onClick={onClick}
      onKeyDown={onKeyDown}
      style={{
        width: '100%',
        height: ROWS_SEEN * ROW,
        minHeight: ROWS_SEEN * ROW,
        padding: `${((ROWS_SEEN - 1) / 2) * ROW}px 0`,
        boxSizing: 'border-box',
        overflow: 'hidden scroll',
        scrollSnapType: 'y mandatory',
        scrollbarWidth: 'none',
        overscrollBehavior: 'contain',
        cursor: 'pointer',
        background: `linear-gradient(rgba(118, 118, 128, 0.12) 0 0) center / 100% ${ROW}px no-repeat`,
        maskImage: 'linear-gradient(transparent, #000 40% 60%, transparent)',
      }}
    >
      {rows.map(({ label, color = '#1d1b1b' }, place) => (
        <div
          // biome-ignore lint/suspicious/noArrayIndexKey: the place is what names a row
          key={place}
          role="option"
          aria-selected={place === selected}
          aria-label={label || 'None'}
          data-place={place}
          tabIndex={-1}
          style={{
            height: ROW,
            scrollSnapAlign: 'center',
            font: `20px/${ROW}px system-ui, Roboto, sans-serif`,
            textAlign: 'center',
            whiteSpace: 'nowrap',
            color,
          }}
        >
          {label}
        </div>
      ))}
    </div>
  );
}
