import HuaweiMap, { HMSMarker as HuaweiMarker, MapTypes } from '@hmscore/react-native-hms-map';
import GoogleMap, { Marker as GoogleMarker } from 'react-native-maps';
import type { MapsProps, MarkerProps } from './mapsTypes';
import { MobileServices } from './mobileServices';

/** Google's map, or Huawei's on phones that have just that. */
export const Maps = ({ marker, ...props }: MapsProps) => {
  if (MobileServices.useGoogle()) return <GoogleMap {...props}>{marker}</GoogleMap>;
  const { latitude, longitude } = props.region ?? { latitude: 41, longitude: 29 };
  return (
    <HuaweiMap
      camera={{ target: { latitude, longitude }, zoom: 16 }}
      zoomControlsEnabled={props.zoomEnabled}
      zoomGesturesEnabled={props.zoomTapEnabled}
      rotateGesturesEnabled={props.rotateEnabled}
      scrollGesturesEnabled={props.scrollEnabled}
      tiltGesturesEnabled={false}
      buildingsEnabled={false}
      trafficEnabled={false}
      myLocationEnabled={false}
      myLocationButtonEnabled={false}
      useAnimation
      animationDuration={2000}
      style={props.style}
      aria-label={props['aria-label']}
      mapType={MapTypes.NORMAL}
      mapStyle={huaweiStyle}
    >
      {marker}
    </HuaweiMap>
  );
};

export const Marker = (props: MarkerProps) =>
  MobileServices.useGoogle() ? (
    <GoogleMarker {...props} />
  ) : (
    <HuaweiMarker coordinate={props.coordinate}>{props.children}</HuaweiMarker>
  );

const huaweiStyle = JSON.stringify([
  { mapFeature: 'all', options: 'labels.icon', paint: { 'icon-type': 'night' } },
]);
