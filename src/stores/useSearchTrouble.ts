/*
 * Derives the trouble to show from the stores state and the caller's isPlaceLost.
 */
import { getSearchTrouble } from '#/common/stores/Trouble';
import { useAppSelector } from '#/state/hooks';

export const useSearchTrouble = (isPlaceLost: boolean) =>
  useAppSelector(({ stores }) => getSearchTrouble(stores, isPlaceLost));
