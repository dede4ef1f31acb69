import { createContext, use, useEffect, useRef, useState } from 'react';
import { createPortal } from 'react-dom';
import { View } from 'react-native';
import type { DrawnMap } from './leafletMap';
import type { MapsProps, MarkerProps } from './mapsTypes';
import { sandboxOrigin } from './origin';

const TILES = `${sandboxOrigin}/map-tiles/{z}/{x}/{y}`;

const CurrentMap = createContext<DrawnMap | null>(null);

export const Maps = ({
  region,
  marker,
  zoomEnabled: canZoom = true,
  scrollEnabled: canMove = true,
  style,
  'aria-label': label,
}: MapsProps) => {
  const place = useRef<HTMLDivElement>(null);
  const [map, setMap] = useState<DrawnMap | null>(null);
  const { latitude, longitude } = region ?? { latitude: 0, longitude: 0 };

  useEffect(() => {
    let drawn: DrawnMap | undefined;
    let isWanted = true;
    const draw = async () => {
      const { drawMap } = await import('./leafletMap');
      if (!isWanted || !place.current) return;
      drawn = drawMap(place.current, [0, 0], { tilesUrl: TILES, canZoom, canMove });
      setMap(drawn);
    };
    // Without a network, what stands beside the map still helps.
    void draw().catch(() => {});
    return () => {
      isWanted = false;
      drawn?.remove();
    };
  }, [canZoom, canMove]);

  useEffect(() => map?.moveTo([latitude, longitude]), [map, latitude, longitude]);

  return (
    <View style={style} role="img" aria-label={label}>
      <div ref={place} style={{ position: 'absolute', inset: 0, background: 'none' }} />
      <CurrentMap value={map}>{marker}</CurrentMap>
    </View>
  );
};

export const Marker = ({ coordinate: { latitude, longitude }, children }: MarkerProps) => {
  const map = use(CurrentMap);
  const [spot] = useState(() => document.createElement('div'));
  useEffect(() => map?.mark([latitude, longitude], spot), [map, spot, latitude, longitude]);
  return createPortal(children, spot);
};
