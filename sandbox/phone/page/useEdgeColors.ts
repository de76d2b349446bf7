/*
 * Samples the app's background at the middle of its upper and lower edge, and turns both into CSS
 * variables, each with black or white to write on it. The layers at a point are blended from the
 * lowest up, over white. Sampling stops outside the app, and the last colours stay.
 */
import { type CSSProperties, type RefObject, useEffect, useState } from 'react';

type Color = { red: number; green: number; blue: number; alpha: number };

function readColor(text: string): Color {
  // `rgb()` has no fourth number, so alpha falls back to 1; `rgba(0, 0, 0, 0)` gives 0 and lets
  // the layer below through.
  const [red = 0, green = 0, blue = 0, alpha = 1] = (text.match(/[\d.]+/g) ?? []).map(Number);
  return { red, green, blue, alpha };
}

const lay = (above: Color, below: Color): Color => {
  const mix = (key: 'red' | 'green' | 'blue') => above[key] * above.alpha + below[key] * (1 - above.alpha);
  return { red: mix('red'), green: mix('green'), blue: mix('blue'), alpha: 1 };
};

const WHITE: Color = { red: 255, green: 255, blue: 255, alpha: 1 };

/** What the page shows at a point, from all that lies there on top of each other. */
const colorAt = (page: Document, x: number, y: number) =>
  page
    .elementsFromPoint(x, y)
    .map(element => readColor(getComputedStyle(element).backgroundColor))
    .reduceRight((below, above) => lay(above, below), WHITE);

const write = ({ red, green, blue }: Color) => `rgb(${[red, green, blue].map(Math.round).join(' ')})`;
/**
 * Weighs green most, as the eye does: `189 44 51` comes to about 88, so white goes on it.
 */
const isDark = ({ red, green, blue }: Color) => red * 0.299 + green * 0.587 + blue * 0.114 < 150;

const PERIOD_MS = 150;

/** A phone draws its bars over the app: here they take the colour of the app's edge beside them. */
export function useEdgeColors(app: RefObject<HTMLIFrameElement | null>, isInApp: boolean) {
  // One string rather than an object: React skips the render when a sample equals the last.
  const [colors, setColors] = useState('rgb(189 44 51)|white|rgb(189 44 51)|white');
  useEffect(() => {
    if (!isInApp) return;
    const timer = setInterval(() => {
      const page = app.current?.contentDocument;
      if (!page?.body || !app.current) return;
      const { clientWidth, clientHeight } = app.current;
      const edges = [colorAt(page, clientWidth / 2, 1), colorAt(page, clientWidth / 2, clientHeight - 2)];
      setColors(edges.map(color => `${write(color)}|${isDark(color) ? 'white' : 'black'}`).join('|'));
    }, PERIOD_MS);
    return () => clearInterval(timer);
  }, [app, isInApp]);

  const [top, onTop, bottom, onBottom] = colors.split('|');
  return { '--top': top, '--onTop': onTop, '--bottom': bottom, '--onBottom': onBottom } as CSSProperties;
}
