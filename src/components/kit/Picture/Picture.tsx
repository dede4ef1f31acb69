import { Image } from 'expo-image';
import { StyleSheet } from 'react-native';
import type { PictureProps } from './pictureTypes';

/** A single tone, `Colors.GRAY_100`, in the code that the picture view draws by itself. */
const tint = { blurhash: '00R{#?' };

/** Fills the box around it, which gives it its size; so nothing moves when it arrives. */
export const Picture = ({
  uri,
  fit = 'contain',
  isOverlay,
  isUrgent,
  isZoomable = false,
  onLoad,
  onError,
}: PictureProps) => (
  <Image
    source={uri}
    recyclingKey={uri}
    contentFit={fit}
    allowDownscaling={!isZoomable}
    placeholder={isOverlay ? undefined : tint}
    placeholderContentFit="fill"
    transition={150}
    accessible={false}
    style={StyleSheet.absoluteFill}
    priority={isUrgent ? 'high' : 'normal'}
    onLoad={({ source }) => onLoad?.(source.width / source.height)}
    onError={onError}
  />
);
