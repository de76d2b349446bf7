import { useCallback, useEffect, useRef, useState } from 'react';
import { type DirectionsHandle, MapGetDirectionsActionSheet } from '#/common/stores/MapGetDirectionsActionSheet';
import type { Store } from '#/state/actions/stores/stores';

/** The ways to a store. Its owner draws the sheet, which is there for whichever store was asked for last. */
export function useDirections() {
  const sheet = useRef<DirectionsHandle>(null);
  const [asked, setAsked] = useState<{ store: Store }>();
  const showDirections = useCallback((store: Store) => setAsked({ store }), []);
  // The sheet has to know the store before it opens.
  useEffect(() => {
    if (asked) sheet.current?.showMapGetDirectionsActionSheet();
  }, [asked]);

  const { coords, name, address } = asked?.store ?? {};
  const directionsSheet = <MapGetDirectionsActionSheet ref={sheet} coords={coords} name={name} address={address} />;
  return { showDirections, directionsSheet };
}
