import { useEffect } from 'react';
import { PlainLocalStorage } from '#/foundation/constants';
import { getPlainItem } from '#/foundation/localStorage';
import { showAndroidLocationDisclaimerAction } from '#/state/actions/app/deviceSettings';
import { useAppDispatch, useAppSelector } from '#/state/hooks';

/** Has the store selection say once what the location is for, before Android asks for it. */
export function useLocationDisclosure() {
  const dispatch = useAppDispatch();
  const isUnknown = useAppSelector(state => state.deviceSettings.showLocationDisclaimer === undefined);
  useEffect(() => {
    if (!isUnknown) return;
    getPlainItem<boolean>(PlainLocalStorage.LOCATION_DISCLOSURE_SHOWN).then(
      isShown => dispatch(showAndroidLocationDisclaimerAction(isShown !== true)),
      () => {},
    );
  }, [dispatch, isUnknown]);
}
