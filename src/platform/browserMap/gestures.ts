import type { Point } from './camera';

export type Gestures = {
  hold: () => void;
  /** So many pixels on, and so many times larger around a point. */
  move: (by: Point, factor: number, around: Point) => void;
  /** The speed of a throw is in pixels a millisecond. */
  release: (speed: Point) => void;
  /** Asks for a movement instead of making it. */
  step: (by: Point, factor: number, around: Point) => void;
};

/** A finger that trembles still taps. */
const TREMBLE = 6;
/** What counts for the speed of a throw. */
const THROW_MS = 80;
const NOWHERE: Point = { x: 0, y: 0 };

const KEY_STEP = 100;
const KEYS: Record<string, readonly [by: Point, factor: number]> = {
  ArrowLeft: [{ x: KEY_STEP, y: 0 }, 1],
  ArrowRight: [{ x: -KEY_STEP, y: 0 }, 1],
  ArrowUp: [{ x: 0, y: KEY_STEP }, 1],
  ArrowDown: [{ x: 0, y: -KEY_STEP }, 1],
  '+': [NOWHERE, 2],
  '=': [NOWHERE, 2],
  '-': [NOWHERE, 0.5],
};

/** The middle of all fingers, and how far they are from it. */
function grasp(fingers: ReadonlyMap<number, Point>) {
  const points = [...fingers.values()];
  const x = points.reduce((sum, point) => sum + point.x, 0) / points.length;
  const y = points.reduce((sum, point) => sum + point.y, 0) / points.length;
  return { x, y, spread: points.reduce((sum, point) => sum + Math.hypot(point.x - x, point.y - y), 0) };
}

/** Hears what fingers, mouse, wheel and keys ask of the map. Points count in pixels from its middle. */
export function hearGestures(element: HTMLElement, { hold, move, release, step }: Gestures) {
  const fingers = new Map<number, Point>();
  let trail: (Point & { at: number })[] = [];
  let isDragging = false;

  const pointOf = ({ clientX, clientY }: MouseEvent): Point => {
    const { left, top, width, height } = element.getBoundingClientRect();
    return { x: clientX - left - width / 2, y: clientY - top - height / 2 };
  };

  function onDown(event: PointerEvent) {
    if (event.button !== 0) return;
    if (fingers.size === 0) {
      isDragging = false;
      hold();
    }
    trail = [];
    fingers.set(event.pointerId, pointOf(event));
  }

  function onMove(event: PointerEvent) {
    const last = fingers.get(event.pointerId);
    if (!last) return;
    const point = pointOf(event);
    if (!isDragging && fingers.size === 1 && Math.hypot(point.x - last.x, point.y - last.y) < TREMBLE) return;
    isDragging = true;
    // From now on no pin takes the end of the movement for a tap.
    element.setPointerCapture(event.pointerId);

    const before = grasp(fingers);
    fingers.set(event.pointerId, point);
    const after = grasp(fingers);
    const factor = before.spread > 0 ? after.spread / before.spread : 1;
    move({ x: after.x - before.x, y: after.y - before.y }, factor, after);
    trail.push({ x: after.x, y: after.y, at: event.timeStamp });
  }

  function onUp(event: PointerEvent) {
    if (!fingers.delete(event.pointerId)) return;
    const [first, last] = [trail.find(({ at }) => event.timeStamp - at < THROW_MS), trail.at(-1)];
    trail = [];
    if (fingers.size > 0) return;
    const time = first && last ? last.at - first.at : 0;
    release(first && last && time > 0 ? { x: (last.x - first.x) / time, y: (last.y - first.y) / time } : NOWHERE);
  }

  function onWheel(event: WheelEvent) {
    // Over a small map the wheel is meant for the page in which it stands.
    if (!event.ctrlKey && element.getBoundingClientRect().height < window.innerHeight / 2) return;
    event.preventDefault();
    // A pinch on a touch pad comes as a wheel with the control key.
    move(NOWHERE, Math.exp(-event.deltaY * (event.ctrlKey ? 0.01 : 0.002)), pointOf(event));
  }

  function onKey(event: KeyboardEvent) {
    const asked = KEYS[event.key];
    if (!asked || event.target !== element) return;
    event.preventDefault();
    step(...asked, NOWHERE);
  }

  const listening = new AbortController();
  const { signal } = listening;
  element.addEventListener('pointerdown', onDown, { signal });
  element.addEventListener('pointermove', onMove, { signal });
  element.addEventListener('pointerup', onUp, { signal });
  element.addEventListener('pointercancel', onUp, { signal });
  element.addEventListener('wheel', onWheel, { signal, passive: false });
  element.addEventListener('dblclick', event => step(NOWHERE, 2, pointOf(event)), { signal });
  element.addEventListener('keydown', onKey, { signal });
  return { remove: () => listening.abort() };
}
