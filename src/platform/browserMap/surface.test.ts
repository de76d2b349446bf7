/*
 * Plays pointer events on a whole map surface under a fake clock and judges it by the regions that
 * it tells when at rest. The first region in a test is the one the map opened with; later ones are
 * the outcome of what was played. The ground never arrives, so the camera alone is tested and
 * nothing is painted.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import type { MapRegion } from '../map';
import { toPoint } from './camera';
import { createSurface } from './surface';

const HOME = { latitude: 38.84, longitude: -97.61 };
const SIZE = { width: 400, height: 800 };

/** A map at rest. */
function openMap() {
  const element = document.createElement('div');
  const captured = vi.fn();
  Object.assign(element, { setPointerCapture: captured });
  vi.spyOn(element, 'getBoundingClientRect').mockReturnValue({ ...new DOMRect(), left: 0, top: 0, ...SIZE });
  const rests: MapRegion[] = [];
  const surface = createSurface(
    { element, canvas: document.createElement('canvas'), layer: document.createElement('div') },
    {
      region: { ...HOME, latitudeDelta: 0.04, longitudeDelta: 0.02 },
      anchor: toPoint(HOME),
      onRest: region => rests.push(region),
    },
  );
  surface.resize(SIZE);
  vi.runAllTimers();

  const touch = (type: string, x: number, y: number, pointerId = 1) => {
    const event = new PointerEvent(`pointer${type}`, { clientX: x, clientY: y, pointerId });
    // The speed of a throw is reckoned from this stamp, so it has to follow the fake clock, which
    // goes on 16 ms with each event.
    Object.defineProperty(event, 'timeStamp', { value: Date.now() });
    element.dispatchEvent(event);
    vi.advanceTimersByTime(16);
  };
  return { surface, element, captured, rests, touch };
}

beforeEach(() => {
  vi.useFakeTimers();
  vi.stubGlobal('fetch', () => new Promise(() => {}));
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

it('shows at least the region that it is given, around the same middle', () => {
  const { rests } = openMap();
  expect(rests).toHaveLength(1);
  expect(rests[0]?.latitude).toBeCloseTo(HOME.latitude, 9);
  expect(rests[0]?.longitude).toBeCloseTo(HOME.longitude, 9);
  expect(rests[0]?.latitudeDelta).toBeCloseTo(0.04, 6);
  // The height decides: it allows about 15,600 pixels a degree where the width would allow 20,000,
  // so 400 pixels show about 0.026 degrees.
  expect(rests[0]?.longitudeDelta).toBeGreaterThan(0.02);
});

/** How far the middle went, in parts of the width. */
function shift([before, ...after]: readonly MapRegion[]) {
  const last = after.at(-1);
  return last && before ? (last.longitude - before.longitude) / before.longitudeDelta : 0;
}

it('follows a finger, and tells once when all is at rest', () => {
  const { rests, touch } = openMap();
  touch('down', 200, 400);
  touch('move', 150, 400);
  touch('move', 100, 400);
  // Longer than the wait for rest, which is passed over while the finger is down, and longer than
  // the 80 ms that count for a throw, so the map stops after 100 of its 400 pixels.
  vi.advanceTimersByTime(500);
  expect(rests).toHaveLength(1);
  touch('up', 100, 400);
  vi.runAllTimers();
  expect(rests).toHaveLength(2);
  expect(shift(rests)).toBeCloseTo(0.25);
});

it('glides on when it is thrown', () => {
  const { rests, touch } = openMap();
  touch('down', 200, 400);
  // The points of the last 80 ms go from 160 to 100 in 48 ms: 1.25 pixels a millisecond, good for
  // about 400 pixels beyond the 100 that were dragged.
  for (const x of [180, 160, 140, 120, 100]) touch('move', x, 400);
  touch('up', 100, 400);
  vi.runAllTimers();
  expect(rests).toHaveLength(2);
  expect(shift(rests)).toBeGreaterThan(0.5);
});

it('grows under two fingers, and keeps what is between them', () => {
  const { rests, touch } = openMap();
  touch('down', 280, 400, 1);
  touch('down', 320, 400, 2);
  touch('move', 260, 400, 1);
  touch('move', 340, 400, 2);
  vi.advanceTimersByTime(200);
  touch('up', 260, 400, 1);
  touch('up', 340, 400, 2);
  vi.runAllTimers();
  const [before, after] = rests;
  // The fingers went from 40 to 80 pixels apart, so the scale doubles and half the degrees fit.
  expect((after?.longitudeDelta ?? 0) / (before?.longitudeDelta ?? 1)).toBeCloseTo(0.5);
  // A quarter of the width to the right of the middle, before as after.
  expect(shift(rests)).toBeCloseTo(0.25 - 0.25 / 2);
});

it('leaves a tap to the pins', () => {
  const { rests, captured, touch } = openMap();
  touch('down', 200, 400);
  touch('move', 203, 402);
  touch('up', 203, 402);
  vi.runAllTimers();
  expect(captured).not.toHaveBeenCalled();
  // The release draws again, but the camera is still the same object, so no second rest is told.
  expect(rests).toHaveLength(1);
});

it('flies to a region and ends in its very middle', () => {
  const { surface, rests } = openMap();
  const region = { latitude: 38.7631, longitude: -97.4548, latitudeDelta: 0.3, longitudeDelta: 0.3 };
  surface.showRegion(region);
  vi.runAllTimers();
  expect(rests).toHaveLength(2);
  expect(rests[1]?.latitude).toBeCloseTo(region.latitude, 9);
  // The flight ends on the target itself, so the longitude is exact, while the latitude goes
  // through Mercator's formula and back.
  expect(rests[1]?.longitude).toBe(region.longitude);
  surface.centerOn(HOME);
  vi.runAllTimers();
  expect(rests[2]?.longitudeDelta).toBe(rests[1]?.longitudeDelta);
});
