import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { Image, type ImageSourcePropType, StyleSheet } from 'react-native';
import FrameworkMap, { Marker } from 'react-native-maps';
import { checkPermission } from './permissions';
import { phone } from './phone';

export type MapPosition = { latitude: number; longitude: number };

/** A part of the map by its middle, its height and its width, in degrees. */
export type MapRegion = MapPosition & { latitudeDelta: number; longitudeDelta: number };

/** A picture that stands on its place with the middle of its lower edge. */
export type PinLook = { source: ImageSourcePropType; width: number; height: number };

export type MapPin = {
  id: string;
  position: MapPosition;
  look: PinLook;
  /** Stands above the others. */
  isRaised?: boolean;
  accessibilityLabel: string;
};

export type MapHandle = {
  /** Moves until the whole region is seen. */
  showRegion: (region: MapRegion) => void;
  /** Moves without changing the scale. */
  centerOn: (position: MapPosition) => void;
};

export type MapViewProps = {
  ref?: Ref<MapHandle>;
  /** Read once. Without it the map shows what it likes. */
  initialRegion?: MapRegion;
  pins?: readonly MapPin[];
  onPinPress?: (id: string) => void;
  /** Told when the map has come to rest, with what it shows now. */
  onMoveEnd?: (region: MapRegion) => void;
  /** Where the customer lets the app know it. */
  showsPhonePosition?: boolean;
};

const MOVE_MS = 500;

/** An iPhone's marker loads no picture by itself: https://github.com/react-native-maps/react-native-maps/issues/5912 */
const pictureOf = ({ source, width, height }: PinLook) =>
  phone.os === 'ios'
    ? { children: <Image source={source} style={{ width, height }} /> }
    : { image: Image.resolveAssetSource(source) };

/** A map that shows the position asks for the permission by itself, which is not its business. */
function useAllowedPosition(isWanted: boolean) {
  const [isAllowed, setIsAllowed] = useState(false);
  useEffect(() => {
    if (isWanted) checkPermission('location').then(answer => setIsAllowed(answer === 'granted'));
  }, [isWanted]);
  return isWanted && isAllowed;
}

/** The phone's own map, with north always at the top. It fills its place. */
export function MapView(props: MapViewProps) {
  const { ref, initialRegion, pins = [], onPinPress, onMoveEnd, showsPhonePosition = false } = props;
  const isPositionShown = useAllowedPosition(showsPhonePosition);
  const map = useRef<FrameworkMap>(null);
  // An iPhone removes the map of a covered page. The new one has to begin where the customer left the old one.
  const [lastRegion, setLastRegion] = useState<MapRegion>();
  useImperativeHandle(ref, () => ({
    showRegion: region => map.current?.animateToRegion(region, MOVE_MS),
    centerOn: center => map.current?.animateCamera({ center }, { duration: MOVE_MS }),
  }));

  return (
    <FrameworkMap
      ref={map}
      style={StyleSheet.absoluteFill}
      initialRegion={lastRegion ?? initialRegion}
      onRegionChangeComplete={region => {
        if (initialRegion) setLastRegion(region);
        onMoveEnd?.(region);
      }}
      showsUserLocation={isPositionShown}
      userLocationAnnotationTitle=""
      showsMyLocationButton={false}
      showsPointsOfInterests={false}
      toolbarEnabled={false}
      scrollEnabled
      zoomEnabled
      pitchEnabled={false}
      rotateEnabled={false}
      mapType={phone.os === 'ios' ? 'mutedStandard' : 'standard'}
      loadingEnabled
      loadingBackgroundColor="#F6F5F2"
      loadingIndicatorColor="#CE0E2D"
    >
      {pins.map(({ id, position, look, isRaised = false, accessibilityLabel }) => (
        <Marker
          // A marker keeps the picture that it was made with.
          key={`${id} ${isRaised}`}
          coordinate={position}
          centerOffset={{ x: 0, y: -look.height / 2 }}
          zIndex={isRaised ? 1 : 0}
          accessibilityLabel={accessibilityLabel}
          onPress={() => onPinPress?.(id)}
          {...pictureOf(look)}
        />
      ))}
    </FrameworkMap>
  );
}
