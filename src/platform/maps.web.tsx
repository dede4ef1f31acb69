import { useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import type { MapViewProps } from 'react-native-maps';
import type { DrawnMap } from './leafletMap';
import { sandboxOrigin } from './origin';

const TILES = `${sandboxOrigin}/map-tiles/{z}/{x}/{y}`;

export const Maps = ({
  region,
  zoomEnabled: canZoom = true,
  scrollEnabled: canMove = true,
  style,
  'aria-label': label,
}: MapViewProps) => {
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
    </View>
  );
};
