// React Native's own components, as they run on a phone. What lies below them is played: views that keep what they are given,
// take the focus and send their events later.
import { jest } from '@jest/globals';
import './appState';
import { makeView, type NativeView } from './views';

const LIBRARIES = 'react-native/Libraries';
const REAL = [
  'AppState/AppState',
  'Components/RefreshControl/RefreshControl',
  'Components/ScrollView/ScrollView',
  'Components/TextInput/TextInput',
  'Components/View/View',
  'Components/View/ViewNativeComponent',
  'Text/Text',
];
for (const name of REAL) jest.unmock(`${LIBRARIES}/${name}`);

const play = (name: string, module: object) =>
  jest.doMock(`${LIBRARIES}/${name}`, () => ({ __esModule: true, ...module }));

play('NativeComponent/NativeComponentRegistry', { get: makeView, getWithFallback_DEPRECATED: makeView });
play('ReactNative/requireNativeComponent', { default: makeView });
play('Renderer/shims/createReactNativeComponentClass', { default: makeView });
play('ReactNative/RendererProxy', {
  dispatchCommand: (view: NativeView, command: string, args: unknown[]) => view.obey(command, args),
  findNodeHandle: (view?: NativeView) => view?._nativeTag,
  sendAccessibilityEvent() {},
});
