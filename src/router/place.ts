import { createContext, useContext, useState } from 'react';
import { createScreenNode, type Surroundings } from './screenNode';
import type { Route } from './types';

/** Where in the tree of navigators something is drawn. */
export type Place = {
  around: Surroundings;
  /** Whether every route on the way here is shown. */
  isFocused: boolean;
  /** Whether a movement is under way that brings or takes any of them. */
  isMoving: boolean;
  /** Changes when a stack on the way here is reset. */
  start: string;
};

export const PlaceContext = createContext<Place | undefined>(undefined);

export function usePlace() {
  const place = useContext(PlaceContext);
  if (!place) throw new Error('A navigator must be drawn inside a NavigationRoot');
  return place;
}

export function useScreenNode(route: Route) {
  const { around } = usePlace();
  const [node] = useState(() => createScreenNode(around, route));
  return node;
}
