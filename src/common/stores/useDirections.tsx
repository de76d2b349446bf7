import { useCallback, useRef, useState } from 'react';
import type { LoosePosition } from '#/foundation/distance';
import { useChange } from '../hooks/useChange';
import { type DirectionsHandle, MapGetDirectionsActionSheet } from './MapGetDirectionsActionSheet';
import type { PostalAddress } from './postalAddress';

type Goal = { coords?: LoosePosition; name?: string | null; address?: PostalAddress | null };

/** The ways to a store. Its owner draws the sheet, which is there for whichever store was asked for last. */
export function useDirections() {
  const sheet = useRef<DirectionsHandle>(null);
  const [asked, setAsked] = useState<{ goal: Goal }>();
  const showDirections = useCallback((goal: Goal) => setAsked({ goal }), []);
  // The sheet has to know the store before it opens.
  useChange(asked, () => sheet.current?.showMapGetDirectionsActionSheet());

  const { coords, name, address } = asked?.goal ?? {};
  const directionsSheet = <MapGetDirectionsActionSheet ref={sheet} coords={coords} name={name} address={address} />;
  return { showDirections, directionsSheet };
}
