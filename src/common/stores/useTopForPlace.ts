import { useRef } from 'react';
import type { FlatList } from 'react-native';
import { getDistanceBetweenCoordinates, type Position } from '#/foundation/distance';
import { useAppSelector } from '#/state/hooks';
import { useChange } from '../hooks/useChange';

/** A list of stores that begins at the top for each place that is searched. The same stores, loaded anew, stay where they are. */
export function useTopForPlace<Item>(searched: Position | null | undefined) {
  const list = useRef<FlatList<Item>>(null);
  const begin = () => list.current?.scrollToOffset({ offset: 0, animated: false });

  // At once, since what keeps the new stores away is told above the old ones.
  const chosen = useAppSelector(state => state.search.searchInputValue);
  useChange(chosen, place => place && begin());
  // A phone never finds itself in quite the same place.
  useChange(searched, (now, before) => getDistanceBetweenCoordinates(now, before) !== 0 && begin());
  return list;
}
