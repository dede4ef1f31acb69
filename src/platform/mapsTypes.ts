import type { ReactElement, ReactNode } from 'react';
import type { MapMarkerProps, MapViewProps } from 'react-native-maps';

export interface MapsProps extends MapViewProps {
  /** Drawn inside the map. */
  marker?: ReactElement;
}

export interface MarkerProps extends MapMarkerProps {
  children: ReactNode;
}
