import { Image, type ImageSourcePropType, View, type ViewProps } from 'react-native';

/** Native views know nothing of `aria-label`. */
export default ({ 'aria-label': _, ...props }: ViewProps) => <View {...props} />;
/** Draws its own pin or a picture, and no child. */
export const HMSMarker = ({ icon }: { icon?: ImageSourcePropType }) =>
  icon && <Image source={icon} aria-label="pin" />;
export const MapTypes = {};
