import { useEffect, useState } from 'react';
import { DelayValue } from '#/foundation/constants';
import { Layer } from '#/router/Layer';
import { innerStateOf } from '#/router/options';
import { SwitchNavigator } from '#/router/SwitchNavigator';
import type { NavigatorProps } from '#/router/types';

/** The second tap of a double tap isn't meant for what the first one has brought. */
function useIsSettled(shown: number) {
  const [settled, setSettled] = useState(shown);
  useEffect(() => {
    const timer = setTimeout(() => setSettled(shown), DelayValue.HALF_SECOND);
    return () => clearTimeout(timer);
  }, [shown]);
  return settled === shown;
}

/** The found stores, as a list or on the map. */
export const StoreMapSwitcher = ({ navigation, router }: NavigatorProps) => (
  <Layer isInUse={useIsSettled(innerStateOf(navigation).index)} isSeen>
    <SwitchNavigator navigation={navigation} router={router} />
  </Layer>
);
