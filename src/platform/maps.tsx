import HuaweiMap, { HMSMarker as HuaweiMarker, MapTypes } from '@hmscore/react-native-hms-map';
import { Image, PixelRatio } from 'react-native';
import GoogleMap, { Marker as GoogleMarker } from 'react-native-maps';
import storePin from '@/assets/app/store-pin.png';
import type { MapsProps, MarkerProps } from './mapsTypes';
import { MobileServices } from './mobileServices';

/** Google's map, or Huawei's on phones that have just that. */
export const Maps = ({ marker, 'aria-label': label, ...props }: MapsProps) => {
  // Native views have a name only under this one of its two properties.
  const name = { accessible: true, accessibilityLabel: label };
  if (MobileServices.useGoogle()) {
    return (
      <GoogleMap {...props} {...name}>
        {marker}
      </GoogleMap>
    );
  }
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
    >
      {marker}
    </HuaweiMap>
  );
};

export const Marker = (props: MarkerProps) =>
  MobileServices.useGoogle() ? (
    <GoogleMarker {...props} />
  ) : (
    <HuaweiMarker coordinate={props.coordinate} icon={getPin()} />
  );

/** Huawei's markers take a picture, measured in the screen's own dots, and no drawing. */
const getPin = () => {
  const { uri, width, height } = Image.resolveAssetSource(storePin);
  const toDots = PixelRatio.getPixelSizeForLayoutSize;
  return { uri, width: toDots(width), height: toDots(height) };
};

const huaweiStyle = JSON.stringify([
  { mapFeature: 'all', options: 'labels.icon', paint: { 'icon-type': 'night' } },
]);
