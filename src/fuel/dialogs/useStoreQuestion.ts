import { useChange } from '#/common/hooks/useChange';
import { useDialogEnd } from '#/common/modal/useDialogEnd';
import { useAppSelector } from '#/state/hooks';

/** The two ways out of a question about the chosen store. It goes by itself once the tab looks for the nearest one again. */
export function useStoreQuestion() {
  const end = useDialogEnd();
  useChange(
    useAppSelector(state => state.fuel.currentFuelOrder?.isStoreKept),
    isKept => {
      if (!isKept) end.dismiss();
    },
  );
  return end;
}
