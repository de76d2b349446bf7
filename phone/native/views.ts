import { jest } from '@jest/globals';
import { Component, createElement, type ReactNode } from 'react';
import { Dimensions, Platform, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { dropFocus, takeFocus } from './keyboard';

type EventName = `on${string}`;

type Props = {
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  pointerEvents?: ViewStyle['pointerEvents'];
  nativeID?: string;
  /** Of a field. */
  text?: string;
  editable?: boolean;
  autoFocus?: boolean;
  mostRecentEventCount?: number;
  submitBehavior?: string;
  /** Of a switch. Android's says `on`. */
  value?: boolean;
  [name: EventName]: ((event: object) => unknown) | undefined;
};

type Fields = { focusTextInput: (view: NativeView) => void; blurTextInput: (view: NativeView) => void };
const findFields = () =>
  jest.requireActual<{ default: Fields }>('react-native/Libraries/Components/TextInput/TextInputState').default;

/** What React keeps of each component, and what it has drawn. */
type Fiber = { return: Fiber | null; child: Fiber | null; stateNode: unknown };
type Drawn = { children: Drawn[] } | { text: string };

const textOf = (drawn: Drawn): string => ('text' in drawn ? drawn.text : drawn.children.map(textOf).join(''));

/** The tests look for these names. */
const NAMES: Record<string, string> = {
  RCTView: 'View',
  RCTScrollContentView: 'View',
  AndroidHorizontalScrollContentView: 'View',
  AndroidHorizontalScrollView: 'RCTScrollView',
  RCTText: 'Text',
  AndroidTextInput: 'TextInput',
  RCTSinglelineTextInputView: 'TextInput',
  RCTMultilineTextInputView: 'TextInput',
  AndroidSwitch: 'RCTSwitch',
};

let tag = 1;

/** A view of the phone's own. React Native's components draw it, call it by name and hear from it. */
export class NativeView extends Component<Props> {
  static kind = 'View';
  readonly kind = (this.constructor as typeof NativeView).kind;
  readonly _nativeTag = tag++;
  _reactInternals?: Fiber;
  isGone = false;
  /** What stands in a field, where its caret is, and how often somebody has typed there. */
  text = this.props.text ?? '';
  caret = this.text.length;
  typed = 0;

  override render() {
    return createElement(this.kind, this.props);
  }

  override componentDidMount() {
    // Also when a hidden page comes back.
    this.isGone = false;
    if (this.props.autoFocus) takeFocus(this);
    if (this.props.onLayout) this.send('onLayout', { layout: { x: 0, y: 0, ...this.size } });
  }

  override componentDidUpdate({ text }: Props) {
    const { text: given = '', mostRecentEventCount = 0 } = this.props;
    if (text !== given && mostRecentEventCount >= this.typed) this.write(given);
  }

  override componentWillUnmount() {
    this.isGone = true;
    dropFocus(this);
  }

  /** Answers what the app does. */
  hear(name: EventName, nativeEvent: object, target: NativeView = this) {
    const event = { nativeEvent, target, currentTarget: this, persist() {}, stopPropagation() {}, preventDefault() {} };
    return this.props[name]?.(event);
  }

  /** The app hears of it a moment later, if the view is still there. */
  send(name: EventName, nativeEvent: object) {
    setTimeout(() => !this.isGone && this.hear(name, nativeEvent));
  }

  /** The views around it hear of it too. */
  bubble(name: EventName) {
    const { path } = this;
    setTimeout(() => {
      for (const view of path) if (!view.isGone) view.hear(name, {}, this);
    });
  }

  /**
   * The app writes the text anew. An iPhone's caret keeps its distance from the end, an Android's its share of the text; both
   * stay at the end.
   */
  write(text: string) {
    const { length } = this.text;
    const caret = Math.min(this.caret, length);
    if (text === this.text) return;
    const share = Math.floor((caret * text.length) / (length || 1));
    const isAtShare = Platform.OS === 'android' && caret < length;
    this.caret = isAtShare ? share : Math.max(0, text.length - (length - caret));
    this.text = text;
  }

  /** The customer presses a key, and the app has yet to hear of it. */
  press(key: string) {
    const isBackspace = key === 'Backspace';
    const caret = Math.min(this.caret, this.text.length);
    const before = this.text.slice(0, isBackspace ? Math.max(0, caret - 1) : caret) + (isBackspace ? '' : key);
    this.text = before + this.text.slice(caret);
    this.caret = before.length;
    this.typed += 1;
    return { text: this.text, eventCount: this.typed, selection: { start: this.caret, end: this.caret } };
  }

  type(key: string) {
    this.hear('onChange', this.press(key));
  }

  get path(): NativeView[] {
    return [this, ...(this.parentElement?.path ?? [])];
  }

  get parentElement(): NativeView | null {
    let above = this._reactInternals?.return;
    while (above && !(above.stateNode instanceof NativeView)) above = above.return;
    return (above?.stateNode as NativeView | undefined) ?? null;
  }

  contains = (view: NativeView) => view.path.includes(this);

  get textContent() {
    return this.isGone ? '' : textOf(this._reactInternals?.child?.stateNode as Drawn);
  }

  get id() {
    return this.props.nativeID ?? '';
  }

  /** Nothing is laid out in Node: what has no size of its own is a row, or fills the window. */
  get size() {
    const window = Dimensions.get('window');
    const { width, height, flex, position } = StyleSheet.flatten(this.props.style) ?? {};
    const usual = flex || position === 'absolute' ? window.height : 60;
    return {
      width: typeof width === 'number' ? width : window.width,
      height: typeof height === 'number' ? height : usual,
    };
  }

  get clientHeight() {
    return this.size.height;
  }

  measure = (tell: (...place: number[]) => void) => tell(0, 0, this.size.width, this.size.height, 0, 0);
  measureInWindow = (tell: (...place: number[]) => void) => tell(0, 0, this.size.width, this.size.height);
  measureLayout = (_within: unknown, tell: (...place: number[]) => void) => this.measureInWindow(tell);
  setNativeProps() {}
  /** Tests read what is drawn as JSON, and some of it refers back to its view. */
  toJSON() {}
  focus = () => findFields().focusTextInput(this);
  blur = () => findFields().blurTextInput(this);

  /** Answers a command of the app's. */
  obey(command: string, args: unknown[]) {
    if (this.isGone) return;
    if (command === 'focus') takeFocus(this);
    if (command === 'blur') dropFocus(this);
    const [typed, text, start] = args;
    if (command !== 'setTextAndSelection' || Number(typed) < this.typed) return;
    if (typeof text === 'string') this.write(text);
    if (Number(start) >= 0) this.caret = Number(start);
  }
}

const made = new Map<string, typeof NativeView>();

export function makeView(name: string) {
  const kind = NAMES[name] ?? name;
  const view =
    made.get(name) ??
    class extends NativeView {
      static override kind = kind;
      static displayName = name;
    };
  made.set(name, view);
  return view;
}
