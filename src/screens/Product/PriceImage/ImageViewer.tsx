import { useRef } from 'react';
import { View } from 'react-native';
import { Picture } from '@/components/kit/Picture/Picture';
import { ZoomableView } from '@/components/kit/ZoomableView/ZoomableView';
import type { ZoomHandle } from '@/components/kit/ZoomableView/zoomTypes';
import { VideoWebView } from '@/components/VideoWebView/VideoWebView';
import { Colors } from '@/theme/colors';
import type { ProductMedium } from './productMedia';

interface ImageViewerProps {
  source: ProductMedium;
  width: number;
  height: number;
  /** Given what makes the picture whole again, for as long as it is enlarged. */
  onZoom: (zoomed: ZoomHandle | null) => void;
}

/** One page of the gallery. */
export const ImageViewer = ({ source, width, height, onZoom }: ImageViewerProps) => {
  const zoom = useRef<ZoomHandle>(null);
  return source.isVideo ? (
    <View style={{ width, height }}>
      <VideoWebView
        embedURI={source.url}
        thumbnail={source.stillUrl}
        backgroundColor={Colors.WHITE}
        playsInLine
      />
    </View>
  ) : (
    <ZoomableView
      ref={zoom}
      width={width}
      height={height}
      onZoom={(isZoomed) => onZoom(isZoomed ? zoom.current : null)}
    >
      <Picture uri={source.url} isZoomable />
    </ZoomableView>
  );
};
