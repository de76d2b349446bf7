/*
 * Holds the one camera of a map and changes it by gestures, flights and glides. Whatever changes
 * it asks for a frame; the frame advances the running motion, draws, and starts the wait for rest
 * anew. At most one motion runs, and a new one or a touch takes its place.
 */
import { approach, type Camera, drag, type Point, zoom } from './camera';
import type { Gestures } from './gestures';

const FLIGHT_MS = 450;
/** A thrown map loses most of its speed in this time. */
const GLIDE_MS = 325;
const REST_MS = 120;
/** Slower than this nobody sees it move. */
const LEAST_SPEED = 0.02;

type Motion = (now: number) => Camera | undefined;

type Listeners = { onDraw: (camera: Camera) => void; onRest: (camera: Camera) => void };

const ease = (progress: number) => 1 - (1 - progress) ** 3;

/** Moves the camera, by hand or by itself, and tells when it has come to rest. */
export function createMovement(first: Camera, { onDraw, onRest }: Listeners) {
  let camera = first;
  let motion: Motion | undefined;
  let isHeld = false;
  let frame = 0;
  let timer: ReturnType<typeof setTimeout> | undefined;

  function rest() {
    if (!isHeld && !motion) onRest(camera);
  }

  function draw(now: number) {
    // Cleared first, or the request below would take this frame for one still to come and the
    // motion would stop.
    frame = 0;
    const next = motion?.(now);
    if (next) camera = next;
    else motion = undefined;
    onDraw(camera);
    if (motion) request();
    clearTimeout(timer);
    timer = setTimeout(rest, REST_MS);
  }

  function request() {
    frame ||= requestAnimationFrame(draw);
  }

  function start(next: Motion) {
    motion = next;
    request();
  }

  function flyTo(to: Camera) {
    const from = camera;
    let startedAt: number | undefined;
    start(now => {
      startedAt ??= now;
      const progress = (now - startedAt) / FLIGHT_MS;
      // The last step hands back `to` itself, so the frame after it ends the flight.
      return camera === to ? undefined : approach(from, to, ease(Math.min(1, progress)));
    });
  }

  function glide(speed: Point) {
    let last: number | undefined;
    start(now => {
      const time = now - (last ?? now);
      last = now;
      const loss = Math.exp(-time / GLIDE_MS);
      // The way covered while the speed dies away, summed exactly so that it doesn't depend on the
      // frame rate: at 1 pixel a millisecond, 16 ms give about 15.6 pixels.
      const way = GLIDE_MS * (1 - loss);
      const next = drag(camera, { x: speed.x * way, y: speed.y * way });
      speed = { x: speed.x * loss, y: speed.y * loss };
      return Math.hypot(speed.x, speed.y) < LEAST_SPEED ? undefined : next;
    });
  }

  const moved = (by: Point, factor: number, around: Point) => zoom(drag(camera, by), factor, around);

  const gestures: Gestures = {
    hold() {
      isHeld = true;
      motion = undefined;
    },
    move(by, factor, around) {
      camera = moved(by, factor, around);
      motion = undefined;
      request();
    },
    release(speed) {
      isHeld = false;
      // Even without a throw a frame is needed: a rest that came due while the map was held was
      // passed over, and a new frame starts the wait again.
      if (Math.hypot(speed.x, speed.y) > LEAST_SPEED) glide(speed);
      else request();
    },
    step: (by, factor, around) => flyTo(moved(by, factor, around)),
  };

  return {
    gestures,
    flyTo,
    jumpTo(to: Camera) {
      camera = to;
      motion = undefined;
      request();
    },
    redraw: request,
    getCamera: () => camera,
    end() {
      cancelAnimationFrame(frame);
      clearTimeout(timer);
    },
  };
}
