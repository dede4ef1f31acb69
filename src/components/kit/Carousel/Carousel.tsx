import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CarouselView } from '@/components/kit/CarouselView/CarouselView';
import { Colors } from '@/theme/colors';
import { useDimentions } from '@/utils/useDimentions';

interface CarouselProps {
  /** The slides, as they are drawn. */
  items: ReactNode[];
  /** How wide a slide is; by default it fills the screen. */
  width?: number;
  height: number;
  /** One slide at a time: it comes around again, and dots tell which one it is. */
  isSingle?: boolean;
  showDots?: boolean;
  autoPlay?: boolean;
  inset?: number;
  accessibilityLabel?: string;
}

export const Carousel = ({
  items,
  width,
  height,
  isSingle = true,
  showDots = true,
  autoPlay,
  inset,
  accessibilityLabel,
}: CarouselProps) => {
  const window = useDimentions();
  const [active, setActive] = useState(0);
  return (
    <View testID="carousel-component">
      <CarouselView
        data={items}
        renderItem={({ item }) => item}
        width={width ?? window.width}
        height={height}
        loop={isSingle}
        autoPlay={autoPlay}
        inset={inset}
        onSnapToItem={setActive}
        accessibilityLabel={accessibilityLabel}
        testID="carousel-item"
      />
      {isSingle && showDots && items.length > 1 && <Dots count={items.length} active={active} />}
    </View>
  );
};

const Dots = ({ count, active }: { count: number; active: number }) => (
  <View style={styles.dots} testID="carousel-dots">
    {Array.from({ length: count }, (_, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: a dot is its place
      <View key={index} style={[styles.dot, index === active && styles.active]} />
    ))}
  </View>
);

const styles = StyleSheet.create({
  dots: {
    height: 12,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    marginTop: 12,
  },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: Colors.GRAY_400 },
  active: {
    width: 12,
    height: 12,
    borderRadius: 6,
    borderWidth: 2,
    borderColor: Colors.BRAND_PINK_500,
    backgroundColor: Colors.WHITE,
  },
});
