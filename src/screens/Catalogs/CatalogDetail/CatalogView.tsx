import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Picture } from '@/components/kit/Picture/Picture';
import { ZoomableView } from '@/components/kit/ZoomableView/ZoomableView';
import type { ZoomHandle } from '@/components/kit/ZoomableView/zoomTypes';
import { Colors } from '@/theme/colors';

/** The room above each page. */
export const CATALOG_OFFSET = 16;
/** How the pages are drawn. */
const ARTWORK = { width: 640, height: 840 };
/** Beyond this a page fits no screen. */
const MAX_WIDTH = 820;

export const getPageSize = (windowWidth: number) => {
  const width = Math.min(windowWidth, MAX_WIDTH);
  return { width, height: (width * ARTWORK.height) / ARTWORK.width };
};

interface CatalogViewProps {
  uri: string;
  label: string;
  width: number;
  height: number;
  /** Whether the list may scroll, and how the page is made whole again. */
  setScrollAndRef: (canScroll: boolean, handle: ZoomHandle | null) => void;
}

/** One page. */
export const CatalogView = ({ uri, label, width, height, setScrollAndRef }: CatalogViewProps) => {
  const zoom = useRef<ZoomHandle>(null);
  return (
    <View accessible role="img" aria-label={label} style={styles.page}>
      <ZoomableView
        ref={zoom}
        width={width}
        height={height}
        onZoom={(isZoomed) => setScrollAndRef(!isZoomed, zoom.current)}
      >
        <View style={styles.paper}>
          <Picture uri={uri} isUrgent isZoomable />
        </View>
      </ZoomableView>
    </View>
  );
};

const styles = StyleSheet.create({
  page: { marginTop: CATALOG_OFFSET, alignItems: 'center' },
  paper: { flex: 1, backgroundColor: Colors.GRAY_250 },
});
