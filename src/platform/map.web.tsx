import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { toPoint } from './browserMap/camera';
import { PhoneDot, Pins } from './browserMap/Pins';
import { createSurface } from './browserMap/surface';
import { buildSettings } from './buildSettings';
import type { MapRegion, MapViewProps } from './map';

/** Around the place where the browser's phone is said to be. */
function defaultRegion(): MapRegion {
  const [latitude = 0, longitude = 0] = (buildSettings.PHONE_PLACE ?? '').split(',').map(Number);
  return { latitude, longitude, latitudeDelta: 0.1, longitudeDelta: 0.1 };
}

/** A map that needs no service from outside: its country is the sandbox's own. */
export function MapView(props: MapViewProps) {
  const { ref, pins = [], onPinPress, onMoveEnd, showsPhonePosition = false } = props;
  const { scrollEnabled: canScroll = true, zoomEnabled: canZoom = true } = props;
  const [region] = useState(() => props.initialRegion ?? defaultRegion());
  const [anchor] = useState(() => toPoint(region));

  const element = useRef<HTMLDivElement>(null);
  const canvas = useRef<HTMLCanvasElement>(null);
  const layer = useRef<HTMLDivElement>(null);
  const surface = useRef<ReturnType<typeof createSurface>>(undefined);
  const getFreedom = useEffectEvent(() => ({ canScroll, canZoom }));
  const onRest = useEffectEvent((shown: MapRegion) => onMoveEnd?.(shown));

  useEffect(() => {
    if (!element.current || !canvas.current || !layer.current) return;
    const parts = { element: element.current, canvas: canvas.current, layer: layer.current };
    const made = createSurface(parts, { region, anchor, getFreedom: () => getFreedom(), onRest: to => onRest(to) });
    surface.current = made;
    const { clientWidth: width, clientHeight: height } = parts.element
    return made.remove;
  }, [region, anchor]);

  useImperativeHandle(ref, () => ({
    showRegion: next => surface.current?.showRegion(next),
    centerOn: position => surface.current?.centerOn(position),
  }));

  return null;
}
