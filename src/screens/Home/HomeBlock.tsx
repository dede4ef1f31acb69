import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { BannerBlock } from '@/components/BannerBlock/BannerBlock';
import { SliderBlock } from '@/components/SliderBlock/SliderBlock';
import { getBannerMedia } from '@/domain/media';
import { selectUserCustomerData, selectUserIsSocia } from '@/state/user/userSelectors';
import { lazyPiece } from '@/utils/lazyPiece';
import { useDimentions } from '@/utils/useDimentions';
import type { ListedBlock } from './homeContent';
import type { HomePress } from './homeEvents';

export const ProductsBlock = lazyPiece(
  async () => (await import('@/components/ProductsBlock/ProductsBlock')).ProductsBlock,
);

export interface HomeBlockProps {
  block: ListedBlock;
  followLink: (link: string, press?: HomePress) => void;
  openProduct: (urlKey: string) => void;
}

/** One piece of the shop's content. Kinds that home doesn't know are left out. */
export const HomeBlock = ({ block, followLink, openProduct }: HomeBlockProps) => {
  const isSocia = useSelector(selectUserIsSocia);
  const { segments } = useSelector(selectUserCustomerData);
  const { width, isPortrait } = useDimentions();
  const { position, isFirst } = block;
  const { block_banner: banner, block_products: products, block_slider: slider } = block.content;

  if (banner) {
    const media = getBannerMedia(banner);
    return (
      <View style={!isFirst && styles.block}>
        <BannerBlock
          {...media}
          onPress={() => followLink(banner.link ?? '', { position, image: media.image })}
        />
      </View>
    );
  }
  if (products) {
    return (
      <View style={styles.products}>
        <ProductsBlock blockProducts={products} handleNavigation={openProduct} isSocia={isSocia} />
      </View>
    );
  }
  if (!slider) return null;
  return (
    <View style={!isFirst && styles.block}>
      <SliderBlock
        blockSlider={slider}
        width={width}
        isPortrait={isPortrait}
        isHomeSlider
        ignoreResize={isFirst}
        userSegments={segments}
        onPress={(link, slide) => followLink(link, { position, slide })}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  block: { marginVertical: 15 },
  products: { paddingTop: 15 },
});
