import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { NoImage } from '@/components/kit/NoImage/NoImage';
import { Picture } from '@/components/kit/Picture/Picture';
import { Text } from '@/components/kit/Text/Text';
import { Touchable } from '@/components/kit/Touchable/Touchable';
import { TouchMargin } from '@/components/kit/TouchMargin/TouchMargin';
import { VELMORA_DAYS } from '@/config/constants';
import { findCustomAttribute } from '@/domain/attributes';
import { areMarginsKnown } from '@/domain/margins';
import { campaignPennantUrl, getPromotionPictureUrl } from '@/domain/media';
import { getPriceBox } from '@/domain/priceBox';
import type { ProductFull, ProductPromotion } from '@/domain/product';
import type { ProductAnalytics } from '@/domain/productAnalytics';
import { getBoxPriceList, getProductPrice } from '@/domain/viewerPrice';
import type { HomeRoutes, TabScreenProps } from '@/routes/routeParams';
import { Routes } from '@/routes/routes';
import { MainSkeleton } from '@/screens/Product/Footer/skeletons';
import { PricesContainer } from '@/screens/Product/Prices/PricesContainer';
import { usePriceReport } from '@/screens/Product/Prices/usePriceReport';
import {
  selectIsFootwear,
  selectSelectedProduct,
  selectShownProduct,
  selectStoreData,
} from '@/state/product/productSelectors';
import { searchBrand } from '@/state/search/searchBrand';
import type { AppDispatch } from '@/state/store';
import { selectViewer } from '@/state/user/userSelectors';
import { Colors } from '@/theme/colors';
import { capitalize, getGenderLabel, writeProductName } from '@/utils/formatting';
import { useSheet } from '@/utils/useSheet';
import { ImagesCarousel } from './ImagesCarousel';
import { ProductSigns } from './ProductSigns';
import { usePictureSize } from './pictureSize';
import { getProductMedia } from './productMedia';
import { Spin360Icon } from './Spin360Icon';
import { SpinProductModal } from './SpinProductModal';

interface PriceAndImageSectionProps {
  /** Of the product on show. */
  urlKey: string;
  /** It has taken another one's place on the page. */
  isSwitched?: boolean;
  /** Undefined while no size is chosen. */
  selectedSizeSku?: string;
  /** The only product that a search suggested. */
  singleResult?: boolean;
  currentPromo: ProductPromotion | null;
  superPaquetePromo: ProductPromotion | null;
  /** Opens the member's price detail. */
  toggleSociaModal: () => void;
  /** Told whenever the record changes, and once when it is first known. */
  setAnalyticsProductInfo: (record: ProductAnalytics) => void;
}

/** What the product looks like, and what it costs. */
export const PriceAndImageSection = (props: PriceAndImageSectionProps) => {
  const product = useSelector(selectShownProduct);
  return product ? <Section {...props} product={product} /> : <MainSkeleton />;
};

const Section = ({
  urlKey,
  isSwitched,
  selectedSizeSku,
  singleResult,
  currentPromo,
  superPaquetePromo,
  toggleSociaModal,
  setAnalyticsProductInfo,
  product,
}: PriceAndImageSectionProps & { product: ProductFull }) => {
  const viewer = useSelector(selectViewer);
  const loadedProduct = useSelector(selectSelectedProduct);
  const { storeName } = useSelector(selectStoreData);
  const box = getPriceBox({
    list: getBoxPriceList(product, viewer, currentPromo, selectedSizeSku),
    ...{ viewer, currentPromo, superPaquetePromo },
    isSizeSelected: Boolean(selectedSizeSku),
  });
  // Her clients' price has yet to be reckoned.
  const isPriceOpen = viewer.isSocia && viewer.clientMode && !areMarginsKnown(viewer.margins);
  usePriceReport(loadedProduct, box, storeName, setAnalyticsProductInfo);

  return (
    <View>
      <ProductPictures key={urlKey} {...{ product, currentPromo, selectedSizeSku }} />
      <View style={styles.texts}>
        <BrandLink product={product} urlKey={urlKey} singleResult={singleResult} />
        <Text category="b10" role="heading" numberOfLines={2} testID="product-name">
          {writeProductName(product.name)}
        </Text>
        <ProductSigns product={product} currentPromo={currentPromo} />
        {box && (
          <PricesContainer box={box} isNews={isSwitched} toggleSociaModal={toggleSociaModal} />
        )}
        {!box && !isPriceOpen && <Text category="b1">Sin Precio Disponible</Text>}
      </View>
    </View>
  );
};

interface ProductPicturesProps {
  product: ProductFull;
  currentPromo: ProductPromotion | null;
  selectedSizeSku?: string;
}

const ProductPictures = ({ product, currentPromo, selectedSizeSku }: ProductPicturesProps) => {
  const viewer = useSelector(selectViewer);
  const spin = useSheet();
  const [spinWidth, setSpinWidth] = useState(0);
  const size = usePictureSize();
  const [spinItem] = product.spin_urls ?? [];
  // One that has ended takes its signs along.
  const promotions = currentPromo ? [currentPromo] : [];
  const { promotionPicture } = getProductPrice({ ...product, promotions }, viewer, selectedSizeSku);
  const isFootwear = useSelector(selectIsFootwear);
  if (!product.image_urls?.length) {
    return (
      <View style={[styles.noPicture, size]}>
        <NoImage isFootwear={isFootwear} />
      </View>
    );
  }
  return (
    <View>
      <ImagesCarousel
        media={getProductMedia(product)}
        name={product.name}
        roomBesideDots={spinWidth}
      />
      {currentPromo?.name === VELMORA_DAYS && (
        <View style={[styles.sign, styles.left]}>
          <Picture uri={campaignPennantUrl} />
        </View>
      )}
      {promotionPicture && (
        <View style={[styles.sign, styles.right]}>
          <Picture uri={getPromotionPictureUrl(promotionPicture)} />
        </View>
      )}
      {spinItem && (
        <>
          <Touchable
            role="button"
            style={styles.spin}
            // As wide as the customer's text size makes it.
            onLayout={({ nativeEvent }) => setSpinWidth(nativeEvent.layout.width)}
            onPress={spin.open}
          >
            <Spin360Icon />
            <Text category="b7">Ver detalle en 360</Text>
          </Touchable>
          <SpinProductModal spinItem={spinItem} isVisible={spin.isOpen} handleClose={spin.close} />
        </>
      )}
    </View>
  );
};

interface BrandLinkProps {
  product: ProductFull;
  urlKey: string;
  singleResult?: boolean;
}

const BrandLink = ({ product, urlKey, singleResult }: BrandLinkProps) => {
  const dispatch = useDispatch<AppDispatch>();
  const navigation = useNavigation<TabScreenProps<HomeRoutes, 'Product'>['navigation']>();
  const brand = findCustomAttribute('marca_corvessa', product);
  const gender = getGenderLabel(findCustomAttribute('seccion', product) ?? '');

  const openBrand = () => {
    if (singleResult) {
      navigation.navigate(Routes.Product, { urlKey });
    } else if (brand) {
      dispatch(searchBrand(brand));
    }
  };

  return (
    <Touchable
      role="link"
      hitSlop={20}
      testID="product-brand"
      style={styles.brand}
      onPress={openBrand}
    >
      <TouchMargin />
      <Text category="b1">
        {brand ? capitalize(brand.toLowerCase()) : 'Producto no encontrado'}
      </Text>
      <Text category="b2" style={styles.gender}>
        {capitalize(gender)}
      </Text>
    </Touchable>
  );
};

const styles = StyleSheet.create({
  texts: { gap: 6, padding: 16 },
  noPicture: { alignSelf: 'center' },
  // Below the ways back and to friends.
  sign: { position: 'absolute', top: 60, width: 70, height: 70, pointerEvents: 'none' },
  left: { left: 8 },
  right: { right: 8 },
  // Beside the dots, so that price and sizes stand higher.
  spin: {
    position: 'absolute',
    right: 0,
    bottom: -10,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    minHeight: 44,
    paddingHorizontal: 12,
  },
  brand: { flexDirection: 'row', alignSelf: 'flex-start' },
  gender: { color: Colors.GRAY_800 },
});
