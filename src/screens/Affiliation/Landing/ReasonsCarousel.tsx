/*
 * Shows a heading and, under it, a carousel with one slide for each reason it is given. The title
 * serves twice, as the visible heading and as the name of the carousel for screen readers. The
 * reason's text is also the key of its slide, so two reasons in one carousel must not share the
 * same words.
 */
import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { Carousel } from '@/components/kit/Carousel/Carousel';
import { Text } from '@/components/kit/Text/Text';
import { Colors } from '@/theme/colors';

interface Reason {
  text: string;
  /**
   * A component and not a finished element, so that CarouselItem decides size and colour and the
   * slides look alike. It keeps its capital letter because JSX would take a lower-case name for a
   * built-in element.
   */
  Icon: ComponentType<{ width: number; height: number; backgroundColor: string }>;
}

/** Some reasons to become a member, one at a time. */
export const ReasonsCarousel = ({ title, reasons }: { title: string; reasons: Reason[] }) => (
  <View style={styles.section}>
    <Text category="t1" role="heading" style={styles.centred}>
      {title}
    </Text>
    <Carousel
      height={150}
      accessibilityLabel={title}
      items={reasons.map((reason) => <CarouselItem key={reason.text} {...reason} />)}
    />
  </View>
);

const CarouselItem = ({ text, Icon }: Reason) => (
  <View style={styles.item}>
    <Icon width={56} height={56} backgroundColor={Colors.BRAND_PINK_500} />
    <Text category="t2" style={styles.centred}>
      {text}
    </Text>
  </View>
);

/**
 * A slide is 140 high inside a carousel of 150, so the two heights have to be changed together.
 */
const styles = StyleSheet.create({
  section: { gap: 16 },
  centred: { textAlign: 'center', paddingHorizontal: 16 },
  item: { height: 140, alignItems: 'center', justifyContent: 'center', gap: 12 },
});
