import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { BannerBlock } from '@/components/BannerBlock/BannerBlock';
import { ProductsBlock } from '@/components/ProductsBlock/ProductsBlock';
import { SliderBlock } from '@/components/SliderBlock/SliderBlock';
import { getBannerMedia } from '@/domain/media';
import { openListing } from '@/state/search/openListing';
import { getLandingPath } from '@/state/search/searchOperations';
import { selectSearchExtras, selectSearchState } from '@/state/search/searchSelectors';
import { selectUserIsSocia } from '@/state/user/userSelectors';
import { useDimentions } from '@/utils/useDimentions';

/** What a page of the web shop shows above its products. */
export const LandingBlocks = ({ onSelectItem }: { onSelectItem: (urlKey: string) => void }) => {
  const { landingProduct } = useSelector(selectSearchState);
  const { landingPath } = useSelector(selectSearchExtras);
  const isSocia = useSelector(selectUserIsSocia);
  const { width, isPortrait } = useDimentions();
  const openLink = (link?: string) => {
    if (link) openListing({ link });
  };
  if (!landingProduct) return null;
  const { block_banner: banner, block_slider: slider, block_products: products } = landingProduct;
  return (
    <View style={[styles.blocks, !banner && styles.apart]}>
      {banner && (
        <BannerBlock
          {...getBannerMedia(banner)}
          // Most pages begin with the banner that led to them.
          onPress={
            getLandingPath(banner.link ?? '') === landingPath
              ? undefined
              : () => openLink(banner.link)
          }
        />
      )}
      {slider && (
        <SliderBlock
          blockSlider={slider}
          width={width}
          isPortrait={isPortrait}
          onPress={openLink}
        />
      )}
      {products && (
        <ProductsBlock blockProducts={products} isSocia={isSocia} handleNavigation={onSelectItem} />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  // The blocks reach from edge to edge, and keep their own distance.
  blocks: { gap: 24, marginHorizontal: -16, paddingBottom: 24 },
  apart: { paddingTop: 20 },
});
