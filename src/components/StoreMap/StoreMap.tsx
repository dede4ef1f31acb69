import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Maps } from '@/platform/maps';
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
export const StoreMap = ({ coords, accessibilityLabel, hasPin = true, style }: StoreMapProps) => (
  <View style={[styles.frame, style]}>
    <Maps
      aria-label={accessibilityLabel}
      style={StyleSheet.absoluteFill}
      provider="google"
      region={{
        latitude: coords.lat,
        longitude: coords.lng,
        latitudeDelta: 0.006,
        longitudeDelta: 0.006,
      }}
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
    />
    {/* Not the map's own: on iPhones it loses what is drawn inside it. */}
    {hasPin && <SelectedPin />}
  </View>
);

const styles = StyleSheet.create({
  // A turned phone may leave it no height, and the pin nothing to stand on.
  frame: { overflow: 'hidden' },
});
