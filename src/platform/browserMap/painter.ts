import type { Camera, Size } from './camera';
import type { Geography } from './geography';
import { createGround } from './ground';
import { createLabels, TYPEFACE } from './labels';

type Paint = (context: CanvasRenderingContext2D, camera: Camera, size: Size) => void;

async function load(): Promise<Paint> {
  const reply = await fetch('/sandbox/geography');
  if (!reply.ok) throw new Error(`No ground for the map: ${reply.status}`);
  const geography: Geography = await reply.json();
  // A canvas doesn't wait for a font, nor draw again once it has come.
  await document.fonts.load(TYPEFACE);
  const drawGround = createGround(geography);
  const drawLabels = createLabels(geography);
  return (context, camera, size) => {
    drawGround(context, camera, size);
    drawLabels(context, camera, size);
  };
}

let loading: Promise<Paint> | undefined;

/** The same ground for all maps. One that could not be had is asked for again by the next map. */
export function loadPaint(): Promise<Paint> {
  loading ??= load().catch(error => {
    loading = undefined;
    throw error;
  });
  return loading;
}

/** Makes the canvas as sharp as the screen. */
export function paintOn(canvas: HTMLCanvasElement, paint: Paint, camera: Camera, { width, height }: Size) {
  const context = canvas.getContext('2d');
  if (!context || !width || !height) return;
  const sharpness = window.devicePixelRatio;
  const [across, down] = [Math.round(width * sharpness), Math.round(height * sharpness)];
  if (canvas.width !== across) canvas.width = across;
  if (canvas.height !== down) canvas.height = down;
  context.setTransform(sharpness, 0, 0, sharpness, 0, 0);
  paint(context, camera, { width, height });
}
