import type { ReactElement, ReactNode } from 'react';
import type { MapMarkerProps, MapViewProps } from 'react-native-maps';

export interface MapsProps extends MapViewProps {
  /** Drawn inside the map. */
  marker?: ReactElement;
  /** Where browsers get their maps, with {z}, {x} and {y} for the place of a tile. */
  tilesUrl: string;
}

export interface MarkerProps extends MapMarkerProps {
  children: ReactNode;
}
