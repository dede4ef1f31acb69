import { View } from 'react-native';
import { Picture } from '@/components/kit/Picture/Picture';
import { ZoomableView } from '@/components/kit/ZoomableView/ZoomableView';
import { VideoWebView } from '@/components/VideoWebView/VideoWebView';
import { Colors } from '@/theme/colors';
import type { ProductMedium } from './productMedia';

interface ImageViewerProps {
  source: ProductMedium;
  width: number;
  height: number;
  onZoom: (isZoomed: boolean) => void;
}

/** One page of the gallery. */
export const ImageViewer = ({ source, width, height, onZoom }: ImageViewerProps) =>
  source.isVideo ? (
    <View style={{ width, height }}>
      <VideoWebView
        embedURI={source.url}
        thumbnail={source.stillUrl}
        backgroundColor={Colors.WHITE}
        playsInLine
      />
    </View>
  ) : (
    <ZoomableView width={width} height={height} onZoom={onZoom}>
      <Picture uri={source.url} isZoomable />
    </ZoomableView>
  );
