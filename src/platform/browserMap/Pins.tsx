import { memo, useEffect, useState } from 'react';
import type { MapPin, MapPosition } from '../map';
import { getPhonePosition } from '../position';
import { type Point, toPoint } from './camera';

/**
 * Places a pin by its degrees from the anchor. The layer around it sets the scale, so that no pin is touched while the map moves.
 */
function placeFrom(anchor: Point, position: MapPosition) {
  const { x, y } = toPoint(position);
  const along = (degrees: number) => `calc(var(--scale) * ${degrees.toFixed(9)}px)`;
  return `translate(${along(x - anchor.x)}, ${along(anchor.y - y)})`;
}

type Props = {
  pins: readonly MapPin[];
  anchor: Point;
  onPress?: (id: string) => void;
  /** The keyboard reaches pins that are out of sight. */
  onReach: (position: MapPosition) => void;
};

export const Pins = memo(({ pins, anchor, onPress, onReach }: Props) =>
  pins.map(({ id, position, look, isRaised = false, accessibilityLabel }) => (
    <button
      key={id}
      type="button"
      aria-label={accessibilityLabel}
      // On a map that only shows the place, the keyboard goes on to what can be done there.
      tabIndex={onPress ? 0 : -1}
      onClick={() => onPress?.(id)}
      onFocus={({ currentTarget }) => currentTarget.matches(':focus-visible') && onReach(position)}
      style={{
        position: 'absolute',
        transform: `${placeFrom(anchor, position)} translate(-50%, -100%)`,
        zIndex: isRaised ? 1 : 0,
        padding: 0,
        border: 0,
        background: 'none',
        cursor: 'pointer',
      }}
    >
      <img
        // An imported picture reads as its address.
        src={String(look.source)}
        alt=""
        draggable={false}
        width={look.width}
        height={look.height}
        style={{ display: 'block' }}
      />
    </button>
  )),
);

export function PhoneDot({ anchor }: { anchor: Point }) {
  const [position, setPosition] = useState<MapPosition>();
  useEffect(() => {
    getPhonePosition().then(
      ({ coords }) => setPosition(coords),
      () => {},
    );
  }, []);

  if (!position) return null;
  return (
    <div
      role="img"
      aria-label="You are here"
      style={{
        position: 'absolute',
        transform: `${placeFrom(anchor, position)} translate(-50%, -50%)`,
        width: 14,
        height: 14,
        border: '3px solid #fff',
        borderRadius: '50%',
        background: '#1f78e0',
        boxShadow: '0 0 0 12px rgba(31, 120, 224, 0.16), 0 1px 4px rgba(0, 0, 0, 0.35)',
        pointerEvents: 'none',
      }}
    />
  );
}
