import HuaweiMap, { MapTypes } from '@hmscore/react-native-hms-map';
import GoogleMap, { type MapViewProps } from 'react-native-maps';
import { MobileServices } from './mobileServices';

/** Google's map, or Huawei's on phones that have just that. */
export const Maps = ({ 'aria-label': label, ...props }: MapViewProps) => {
  // Native views have a name only under this one of its two properties.
  const name = { accessible: true, accessibilityLabel: label };
  if (MobileServices.useGoogle()) return <GoogleMap {...props} {...name} />;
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
      {...name}
      mapType={MapTypes.NORMAL}
      mapStyle={huaweiStyle}
    />
  );
};

const huaweiStyle = JSON.stringify([
  { mapFeature: 'all', options: 'labels.icon', paint: { 'icon-type': 'night' } },
]);
