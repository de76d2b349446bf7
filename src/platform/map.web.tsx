import { useCallback, useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { toPoint } from './browserMap/camera';
import { PhoneDot, Pins } from './browserMap/Pins';
import { createSurface } from './browserMap/surface';
import { buildSettings } from './buildSettings';
import type { MapPin, MapPosition, MapRegion, MapViewProps } from './map';

const NO_PINS: readonly MapPin[] = [];

/** Around the place where the browser's phone is said to be. */
function defaultRegion(): MapRegion {
  const [latitude = 0, longitude = 0] = (buildSettings.PHONE_PLACE ?? '').split(',').map(Number);
  return { latitude, longitude, latitudeDelta: 0.1, longitudeDelta: 0.1 };
}

/** A map that needs no service from outside: its country is the sandbox's own. */
export function MapView(props: MapViewProps) {
  const { ref, pins = NO_PINS, onPinPress, onMoveEnd, showsPhonePosition = false } = props;
  const [region] = useState(() => props.initialRegion ?? defaultRegion());
  const [anchor] = useState(() => toPoint(region));

  const element = useRef<HTMLDivElement>(null);
  const canvas = useRef<HTMLCanvasElement>(null);
  const layer = useRef<HTMLDivElement>(null);
  const surface = useRef<ReturnType<typeof createSurface>>(undefined);
  const onRest = useEffectEvent((shown: MapRegion) => onMoveEnd?.(shown));

  useEffect(() => {
    if (!element.current || !canvas.current || !layer.current) return;
    const parts = { element: element.current, canvas: canvas.current, layer: layer.current };
    surface.current = createSurface(parts, {
      region,
      anchor,
      onRest: shown => onRest(shown),
    });
    return surface.current.remove;
  }, [region, anchor]);

  const centerOn = useCallback((position: MapPosition) => surface.current?.centerOn(position), []);
  useImperativeHandle(ref, () => ({ centerOn, showRegion: next => surface.current?.showRegion(next) }));

  return (
    <View style={styles.place} onLayout={({ nativeEvent }) => surface.current?.resize(nativeEvent.layout)}>
      {/* biome-ignore lint/a11y/noNoninteractiveTabindex: arrow keys and + and - move the map */}
      <div ref={element} role="application" aria-label="Map" tabIndex={0} style={fill}>
        <canvas ref={canvas} style={{ display: 'block', width: '100%', height: '100%' }} />
        {/* All pins move as one picture. */}
        <div ref={layer} style={{ position: 'absolute', left: '50%', top: '50%', willChange: 'transform' }}>
          {showsPhonePosition && <PhoneDot anchor={anchor} />}
          <Pins pins={pins} anchor={anchor} onPress={onPinPress} onReach={centerOn} />
        </div>
      </div>
    </View>
  );
}

const fill = {
  position: 'absolute',
  inset: 0,
  // Unlike a hidden overflow it can't be scrolled, which a browser does for a pin that gets the focus.
  overflow: 'clip',
  touchAction: 'none',
  userSelect: 'none',
  cursor: 'grab',
} as const;

const styles = StyleSheet.create({
  place: { position: 'absolute', inset: 0, backgroundColor: '#F3F2EA' },
});
