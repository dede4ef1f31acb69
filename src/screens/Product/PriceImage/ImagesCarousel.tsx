import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { CarouselView } from '@/components/kit/CarouselView/CarouselView';
import { Picture } from '@/components/kit/Picture/Picture';
import { VideoWebView } from '@/components/VideoWebView/VideoWebView';
import { Colors } from '@/theme/colors';
import { lazyPiece } from '@/utils/lazyPiece';
import { useSheet } from '@/utils/useSheet';
import { usePictureSize } from './pictureSize';
import type { ProductMedium } from './productMedia';

const ImagesModal = lazyPiece(async () => (await import('./ImagesModal')).ImagesModal);

interface ImagesCarouselProps {
  media: ProductMedium[];
  name: string;
  /** What stands to the right of the dots needs this much. */
  roomBesideDots?: number;
}

/** The product's pictures and videos, to swipe through. A tap shows them large. */
export const ImagesCarousel = ({ media, name, roomBesideDots = 0 }: ImagesCarouselProps) => {
  const { width, height } = usePictureSize();
  const [current, setCurrent] = useState(0);
  const gallery = useSheet();
  return (
    <View style={{ width, height, alignSelf: 'center' }}>
      <CarouselView
        data={media}
        width={width}
        height={height}
        accessibilityLabel={`Imágenes de ${name}`}
        testID="product-carousel"
        onSnapToItem={setCurrent}
        renderItem={({ item, index, isNear }) =>
          item.isVideo ? (
            <View style={styles.video}>
              {isNear && (
                <VideoWebView
                  embedURI={item.url}
                  thumbnail={item.stillUrl}
                  backgroundColor={Colors.WHITE}
                  playsInLine
                  accessibilityLabel={`Video de ${name}`}
                />
              )}
            </View>
          ) : (
            <Pressable
              role="button"
              aria-label={`Ampliar imagen ${index + 1} de ${media.length}`}
              style={styles.picture}
              onPress={gallery.open}
            >
              {isNear && <Picture uri={item.url} isUrgent={index === 0} />}
            </Pressable>
          )
        }
      />
      {media.length > 1 && (
        <View style={styles.dotsRow} aria-hidden>
          <View style={styles.side} />
          <View style={styles.dots}>
            {media.map(({ path }, index) => (
              <View key={path} style={[styles.dot, index === current && styles.currentDot]} />
            ))}
          </View>
          <View style={[styles.side, { minWidth: roomBesideDots }]} />
        </View>
      )}
      {gallery.wasOpened && (
        <ImagesModal
          visible={gallery.isOpen}
          handleClose={gallery.close}
          images={media}
          first={current}
        />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  picture: { width: '90%', height: '100%', alignSelf: 'center' },
  video: { flex: 1, maxHeight: 300, marginVertical: 'auto' },
  // In the middle, as long as there is room.
  dotsRow: {
    position: 'absolute',
    bottom: 4,
    width: '100%',
    flexDirection: 'row',
    pointerEvents: 'none',
  },
  side: { flex: 1 },
  dots: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: 6,
    paddingVertical: 2,
    borderRadius: 8,
    // Tall pictures reach below the dots.
    backgroundColor: 'rgba(255, 255, 255, 0.85)',
  },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: Colors.GRAY_500 },
  currentDot: {
    width: 12,
    height: 12,
    borderWidth: 2,
    borderRadius: 6,
    borderColor: Colors.GRAY_800,
    backgroundColor: Colors.WHITE,
  },
});
