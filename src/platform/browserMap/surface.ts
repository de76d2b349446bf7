import type { MapPosition, MapRegion } from '../map';
import { type Camera, lookAt, type Point, regionOf, type Size, toPoint } from './camera';
import { hearGestures } from './gestures';
import { createMovement } from './movement';
import { loadPaint, paintOn } from './painter';

type Parts = {
  element: HTMLElement;
  canvas: HTMLCanvasElement;
  /** Carries the pins. It moves as a whole, and they find their distances by its `--scale`. */
  layer: HTMLElement;
};

type Settings = { region: MapRegion; anchor: Point; onRest: (region: MapRegion) => void };

/** Brings the map to life: it follows the fingers, draws the ground and keeps the pins on their places. */
export function createSurface({ element, canvas, layer }: Parts, { region, anchor, onRest }: Settings) {
  let size: Size = { width: 0, height: 0 };
  let paint: Awaited<ReturnType<typeof loadPaint>> | undefined;
  let told: Camera | undefined;

  const first: Camera = { ...anchor, scale: 1 };
  const movement = createMovement(first, {
    onDraw(camera) {
      layer.style.setProperty('--scale', String(camera.scale));
      const [x, y] = [(anchor.x - camera.x) * camera.scale, (camera.y - anchor.y) * camera.scale];
      layer.style.transform = `translate(${x}px, ${y}px)`;
      if (paint) paintOn(canvas, paint, camera, size);
    },
    onRest(camera) {
      if (camera === told) return;
      told = camera;
      onRest(regionOf(camera, size));
    },
  });
  const gestures = hearGestures(element, movement.gestures);

  loadPaint().then(
    loaded => {
      paint = loaded;
      movement.redraw();
    },
    // Pins on a plain ground are better than none.
    () => {},
  );

  return {
    resize(next: Size) {
      const isFirst = size.width === 0;
      size = next;
      if (isFirst) movement.jumpTo(lookAt(region, size));
      else movement.redraw();
    },
    showRegion: (next: MapRegion) => movement.flyTo(lookAt(next, size)),
    centerOn: (position: MapPosition) => movement.flyTo({ ...movement.getCamera(), ...toPoint(position) }),
    remove() {
      gestures.remove();
      movement.end();
    },
  };
}
