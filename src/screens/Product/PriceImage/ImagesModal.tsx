import { useRef, useState } from 'react';
import {
  FlatList,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  Pressable,
  StyleSheet,
  useWindowDimensions,
  View,
} from 'react-native';
import { BottomSheetModal } from '@/components/kit/BottomSheetModal/BottomSheetModal';
import { CustomFlatList } from '@/components/kit/CustomFlatList/CustomFlatList';
import { Picture } from '@/components/kit/Picture/Picture';
import { ZoomArea } from '@/components/kit/ZoomableView/ZoomArea';
import type { ZoomHandle } from '@/components/kit/ZoomableView/zoomTypes';
import { Colors } from '@/theme/colors';
import { ImageViewer } from './ImageViewer';
import type { ProductMedium } from './productMedia';

const THUMBNAIL = 100;

interface ImagesModalProps {
  visible: boolean;
  handleClose: () => void;
  images: ProductMedium[];
  /** The one that was tapped. */
  first: number;
}

/** All pictures over the whole screen, to be zoomed. */
export const ImagesModal = ({ visible, handleClose, images, first }: ImagesModalProps) => (
  <BottomSheetModal
    isVisible={visible}
    handleClose={handleClose}
    swipeDirection={null}
    fullScreen
    showCloseButton
    closeButtonColor={Colors.BLACK}
    accessibilityLabel="Imágenes del producto"
  >
    <Gallery images={images} first={first} />
  </BottomSheetModal>
);

const Gallery = ({ images, first }: Pick<ImagesModalProps, 'images' | 'first'>) => {
  const window = useWindowDimensions();
  const [size, setSize] = useState({ width: window.width, height: window.width });
  const [selected, setSelected] = useState(first);
  const [zoomed, setZoomed] = useState<ZoomHandle | null>(null);
  const pager = useRef<FlatList<ProductMedium>>(null);
  const strip = useRef<FlatList<ProductMedium>>(null);
  const { width, height } = size;

  const select = (index: number) => {
    setSelected(index);
    strip.current?.scrollToIndex({ index, viewPosition: 0.5, animated: true });
  };

  const follow = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const index = Math.round(nativeEvent.contentOffset.x / width);
    if (index !== selected && images[index]) select(index);
  };

  return (
    <ZoomArea>
      <View style={styles.pages} onLayout={({ nativeEvent }) => setSize(nativeEvent.layout)}>
        <CustomFlatList
          // Pages of another size lie elsewhere: turned around, the phone begins anew where it was.
          key={width}
          ref={pager}
          horizontal
          pagingEnabled
          scrollEnabled={!zoomed}
          data={images}
          initialScrollIndex={selected}
          getItemLayout={(_, index) => ({ length: width, offset: width * index, index })}
          keyExtractor={({ path }) => path}
          scrollEventThrottle={16}
          onScroll={follow}
          renderItem={({ item }) => (
            <ImageViewer source={item} width={width} height={height} onZoom={setZoomed} />
          )}
        />
      </View>
      {images.length > 1 && (
        <FlatList
          ref={strip}
          horizontal
          showsHorizontalScrollIndicator={false}
          style={styles.strip}
          data={images}
          extraData={selected}
          keyExtractor={({ path }) => path}
          getItemLayout={(_, index) => ({ length: THUMBNAIL, offset: THUMBNAIL * index, index })}
          renderItem={({ item, index }) => (
            <Pressable
              role="tab"
              aria-selected={index === selected}
              aria-label={`${item.isVideo ? 'Video' : 'Imagen'} ${index + 1} de ${images.length}`}
              style={[styles.thumbnail, index === selected && styles.selected]}
              onPress={() => {
                zoomed?.reset();
                select(index);
                pager.current?.scrollToIndex({ index, animated: false });
              }}
            >
              <Picture uri={item.stillUrl} />
            </Pressable>
          )}
        />
      )}
    </ZoomArea>
  );
};

const styles = StyleSheet.create({
  pages: { flex: 1, overflow: 'hidden' },
  strip: { flexGrow: 0, height: THUMBNAIL },
  thumbnail: { width: THUMBNAIL, height: THUMBNAIL, borderWidth: 2, borderColor: Colors.WHITE },
  selected: { borderColor: Colors.BLACK },
});
