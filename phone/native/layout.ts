// Where everything stands on a phone: React Native's own engine lays out what is drawn.
import { act, screen } from '@testing-library/react-native/pure';
import { Dimensions, Platform, StyleSheet, type TextStyle } from 'react-native';
import * as engine from 'yoga-layout/load';
import { breakLines, readWords } from './words';

/** A small Android, whose own buttons lie below the app, and a usual iPhone. */
const phone =
  Platform.OS === 'android'
    ? { width: 360, height: 640, top: 24, bottom: 48, switch: { width: 47, height: 27 } }
    : { width: 390, height: 844, top: 47, bottom: 34, switch: { width: 53, height: 31 } };
const metrics = { width: phone.width, height: phone.height, scale: 3, fontScale: 1 };
// Much of the app measures the window while it loads: who needs this file loads it first.
Dimensions.set({ window: metrics, screen: metrics });

type Tell = (event: { nativeEvent: object }) => void;

export type Drawn = {
  type: string;
  props: {
    style?: TextStyle;
    source?: unknown;
    numberOfLines?: number;
    multiline?: boolean;
    placeholder?: string;
    onLayout?: Tell;
    onInsetsChange?: Tell;
  };
  children: (Drawn | string)[] | null;
};

export type Size = { width: number; height: number };

/** Something drawn where it stands in the window, with the room that its words have and need. */
export type Box = Drawn &
  Size & { x: number; y: number; style: TextStyle; holder?: Box; words?: { room: Size; need: Size } };

/** What the phone itself gives a size. */
const SIZES: Record<string, TextStyle> = { ActivityIndicator: { width: 20, height: 20 }, RCTSwitch: phone.switch };

/** What stands in a window of its own, wherever it was drawn. */
const WINDOWS: Record<string, TextStyle> = {
  Modal: { position: 'absolute', width: phone.width, height: phone.height },
  RCTInputAccessoryView: { position: 'absolute', width: phone.width },
};

const EDGES = /^(margin|padding|border)(Top|Right|Bottom|Left|Start|End|Horizontal|Vertical|)(Width)?$/;
const PLACES = /^(top|right|bottom|left|start|end)$/;
const CHOICES: Record<string, object> = {
  alignContent: engine.Align,
  alignItems: engine.Align,
  alignSelf: engine.Align,
  display: engine.Display,
  flexDirection: engine.FlexDirection,
  flexWrap: engine.Wrap,
  justifyContent: engine.Justify,
  overflow: engine.Overflow,
};

/** `flex-start` is `FlexStart` there. */
const capital = (name: string) => name.replace(/(?:^|-)(.)/g, (_, first: string) => first.toUpperCase());

function setStyle(node: engine.Node, name: string, value: unknown) {
  const set = (what: string, ...values: unknown[]) => Reflect.get(node, `set${what}`)?.apply(node, values);
  const choose = (choices: object, choice = value) => Reflect.get(choices, capital(String(choice)));
  const [, kind, edge] = EDGES.exec(name) ?? [];
  if (kind) set(capital(kind), choose(engine.Edge, edge || 'All'), value);
  else if (PLACES.test(name)) set('Position', choose(engine.Edge, name), value);
  else if (name === 'position') set('PositionType', choose(engine.PositionType));
  else if (name === 'gap') set('Gap', engine.Gutter.All, value);
  else set(capital(name), CHOICES[name] ? choose(CHOICES[name]) : value);
}

/** A view in the engine. Once that has run, `read` answers where it stands, and all within it. */
function build(drawn: Drawn, create: () => engine.Node) {
  const { type, props, children } = drawn;
  const node = create();
  const style = { ...StyleSheet.flatten(props.style), ...SIZES[type], ...WINDOWS[type] };
  for (const [name, value] of Object.entries(style))
    if (value !== undefined && value !== null) setStyle(node, name, value);

  const words = /^Text/.test(type) && readWords(drawn);
  const isLine = type === 'TextInput' && !props.multiline;
  if (words) node.setMeasureFunc(width => breakLines(words, isLine ? undefined : width, props.numberOfLines));
  const isLeaf = words || type.startsWith('RNSVG');
  const parts = (!isLeaf && children) || [];
  const views: ReturnType<typeof build>[] = parts.flatMap(part =>
    typeof part === 'string' ? [] : build(part, create),
  );
  for (const [at, view] of views.entries()) node.insertChild(view.node, at);

  function read(around?: Box): Box[] {
    const { left, top, width, height } = node.getComputedLayout();
    const holder = WINDOWS[type] ? undefined : around;
    const box: Box = { ...drawn, style, holder, x: left + (holder?.x ?? 0), y: top + (holder?.y ?? 0), width, height };
    if (words) {
      const { Left, Right, Top, Bottom } = engine.Edge;
      const within = (length: number, ...edges: engine.Edge[]) =>
        edges.reduce((rest, edge) => rest - node.getComputedPadding(edge), length);
      const room = { width: within(width, Left, Right), height: within(height, Top, Bottom) };
      box.words = { room, need: breakLines(words, isLine ? undefined : room.width) };
    }
    return [box, ...views.flatMap(view => view.read(box))];
  }
  return { node, read };
}

/** A view hears where it stands, and what lies over its edges. */
function tell({ props, holder, x, y, width, height }: Box) {
  props.onLayout?.({ nativeEvent: { layout: { x: x - (holder?.x ?? 0), y: y - (holder?.y ?? 0), width, height } } });
  const top = Math.max(0, phone.top - y);
  const bottom = Math.max(0, y + height - phone.height + phone.bottom);
  props.onInsetsChange?.({
    nativeEvent: { frame: { x, y, width, height }, insets: { top, right: 0, bottom, left: 0 } },
  });
}

const FRAME_MS = 16;
const loading = engine.loadYoga();

/** Lays the app out, and again after it has heard of it, until nothing moves. */
export async function layOut(): Promise<Box[]> {
  const yoga = await loading;
  const config = yoga.Config.create();
  config.setErrata(engine.Errata.All);
  config.setPointScaleFactor(metrics.scale);
  for (let before = ''; ; ) {
    const { node, read } = build(screen.toJSON(), () => yoga.Node.create(config));
    node.calculateLayout(phone.width, phone.height);
    const boxes = read();
    node.freeRecursive();
    const places = JSON.stringify(boxes.map(({ x, y, width, height }) => [x, y, width, height]));
    if (places === before) return boxes;
    before = places;
    await act(async () => {
      boxes.forEach(tell);
      await new Promise(done => setTimeout(done, FRAME_MS));
    });
  }
}
