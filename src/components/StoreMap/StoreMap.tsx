import { useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { Maps, Marker } from '@/platform/maps';
import { checkoutStoresMapStyles } from './checkoutStoresMapStyles';
import { SelectedPin } from './SelectedPin';

interface StoreMapProps {
  coords: { lat: number; lng: number };
  accessibilityLabel: string;
  /** Off where the map shows just a place. */
  hasPin?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** A still map with a place, mostly a store, in its middle. */
export const StoreMap = ({ coords, accessibilityLabel, hasPin = true, style }: StoreMapProps) => {
  const [isPinChanging, setPinChanging] = useState(true);
  const position = { latitude: coords.lat, longitude: coords.lng };
  return (
    <Maps
      aria-label={accessibilityLabel}
      style={style}
      provider="google"
      region={{ ...position, latitudeDelta: 0.006, longitudeDelta: 0.006 }}
      zoomEnabled={false}
      zoomTapEnabled={false}
      rotateEnabled={false}
      scrollEnabled={false}
      pitchEnabled={false}
      showsBuildings={false}
      showsPointsOfInterests={false}
      showsTraffic={false}
      showsScale={false}
      showsCompass={false}
      showsIndoors={false}
      customMapStyle={checkoutStoresMapStyles}
      marker={
        hasPin ? (
          <Marker coordinate={position} tracksViewChanges={isPinChanging}>
            <SelectedPin setTrackViewChanges={setPinChanging} />
          </Marker>
        ) : undefined
      }
    />
  );
};
