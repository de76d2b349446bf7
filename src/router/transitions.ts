import type { Animated, ViewStyle } from 'react-native';
import type { NavigationState, Route } from './types';

/** A screen of a stack as it is drawn. One that was closed is still there until it has left. */
export type Scene = {
  /** Tells a screen from an earlier one with the same key. */
  readonly id: string;
  readonly index: number;
  readonly isActive: boolean;
  readonly route: Route;
};

export type TransitionProps = {
  readonly state: NavigationState;
  readonly scenes: readonly Scene[];
  readonly layout: { readonly initWidth: number; readonly initHeight: number };
  /** Moves from the index of the old screen to that of the new one. */
  readonly position: Animated.Value;
};

export type SceneProps = Omit<TransitionProps, 'state'> & { readonly scene: Scene };

export type SceneStyle = Animated.WithAnimatedObject<Pick<ViewStyle, 'opacity' | 'transform'>>;
export type ScreenInterpolator = (props: SceneProps) => SceneStyle;

type Spring = { readonly stiffness: number; readonly damping: number; readonly mass: number };

export type Transition = {
  readonly transitionSpec: Spring | 'instant';
  readonly screenInterpolator: ScreenInterpolator;
  readonly containerStyle: { readonly backgroundColor: string };
};

/** Asked at every change of a stack for the way in which its screens move. */
export type TransitionConfigurator = (current: TransitionProps, previous?: TransitionProps) => Transition;
