/*
 * Lets an owner open, through a ref, a sheet with ways to reach a store. On each request it first
 * asks which map apps can be opened, then builds the list of choices from the answers. Links to
 * Google Maps and Waze share one opener, which records a failure as a breadcrumb and doesn't
 * throw.
 */
import { type Ref, useImperativeHandle, useRef } from 'react';
import { MapOptions } from '#/foundation/constants';
import { APPLICATION_ACTION, captureSentryBreadcrumb } from '#/foundation/crashReport';
import { isPosition, type LoosePosition } from '#/foundation/distance';
import { ActionSheet, type ActionSheetHandle } from '#/platform/actionSheet';
import { copyText } from '#/platform/clipboard';
import { openLink } from '#/platform/links';
import { phone } from '#/platform/phone';
import { buildGoogleMapsUrl, buildWazeUrl, canOpenGoogleMaps, canOpenWazeMaps, navigateToNativeMap } from './mapLinks';
import { formatAddress, normalizeAddress, type PostalAddress } from './postalAddress';
import { nameStore } from './storeLabel';

export type DirectionsHandle = { showMapGetDirectionsActionSheet: () => Promise<void> };

type Props = {
  ref: Ref<DirectionsHandle>;
  coords?: LoosePosition;
  /** Stands beside the pin in the map apps. */
  name?: string | null;
  address?: PostalAddress | null;
};

async function openMapLink(link: string | undefined, breadcrumb: string) {
  try {
    // A link that couldn't be built takes the same path as one that fails to open: both end in the
    // catch below.
    if (!link) throw new Error(breadcrumb);
    await openLink(link);
  } catch {
    captureSentryBreadcrumb(breadcrumb, APPLICATION_ACTION);
  }
}

/** Offers the map apps that the phone has, and the address to copy. Draws nothing until its owner asks. */
export function MapGetDirectionsActionSheet({ ref, coords, name, address }: Props) {
  const sheet = useRef<ActionSheetHandle>(null);
  const normalized = normalizeAddress(address);

  const openMaps = () => {
    // Without a usable position the tap does nothing; an empty name is replaced by the general
    // one.
    if (isPosition(coords)) navigateToNativeMap(coords, name || nameStore());
  };
  const copyAddress = () => {
    const text = formatAddress(normalized);
    // An empty address leaves the clipboard as it was.
    if (text) copyText(text);
  };

  const showMapGetDirectionsActionSheet = async () => {
    // Off iOS the question isn't even asked, and the sheet has no entry of its own for Google
    // Maps.
    const hasGoogleMaps = phone.os === 'ios' && (await canOpenGoogleMaps());
    const hasWaze = await canOpenWazeMaps();
    const googleMaps = () => openMapLink(buildGoogleMapsUrl(coords, name), 'googleMapUrlError');
    const waze = () => openMapLink(buildWazeUrl(coords, normalized), 'WazeUrlError');
    // The sheet may have been unmounted during the awaits, hence the optional call.
    sheet.current?.show([
      { text: MapOptions.OPEN_MAPS, onPress: openMaps },
      ...(hasGoogleMaps ? [{ text: MapOptions.OPEN_GOOGLE_MAPS, onPress: googleMaps }] : []),
      ...(hasWaze ? [{ text: MapOptions.OPEN_WAZE, onPress: waze }] : []),
      { text: MapOptions.COPY_ADDRESS, onPress: copyAddress },
      { text: 'Cancel', style: 'cancel' },
    ]);
  };
  // Without a dependency list the handle is renewed at each render, so it works with the current
  // position and address.
  useImperativeHandle(ref, () => ({ showMapGetDirectionsActionSheet }));

  return <ActionSheet ref={sheet} />;
}
