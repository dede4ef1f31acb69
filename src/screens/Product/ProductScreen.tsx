import { useEffect, useRef, useState } from 'react';
import { type ScrollView, StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { Loadable } from '@/components/kit/Loadable/Loadable';
import { Screen } from '@/components/kit/Screen/Screen';
import { SearchHeader, type SearchHeaderProps } from '@/components/SearchHeader/SearchHeader';
import { DEVOLUTION_GUIDE_ID } from '@/config/constants';
import type { ProductAnalytics } from '@/domain/productAnalytics';
import type { HomeRoutes } from '@/routes/routeParams';
import { Routes } from '@/routes/routes';
import {
  refreshProduct,
  reloadProduct,
  switchProduct,
} from '@/state/product/productPageOperations';
import {
  selectChosenSize,
  selectCurrentPromo,
  selectProductLoadingStatus,
  selectShownProduct,
  selectSuperPaquetePromo,
} from '@/state/product/productSelectors';
import type { AppDispatch } from '@/state/store';
import { writeProductName } from '@/utils/formatting';
import { Status } from '@/utils/status';
import { useFreshData } from '@/utils/useFreshData';
import { useLater } from '@/utils/useLater';
import { useSheets } from '@/utils/useSheets';
import { AttributesSection } from './Attributes/AttributesSection';
import { BundleProducts } from './Attributes/BundleProducts';
import { FooterSection } from './Footer/FooterSection';
import { PriceAndImageSection } from './PriceImage/PriceAndImageSection';
import { usePictureSize } from './PriceImage/pictureSize';
import { ProductBar } from './ProductBar';
import { type ProductSheet, ProductSheets } from './ProductSheets';
import { ChosenSize } from './Purchase/ChosenSize';
import { PurchaseBar } from './Purchase/PurchaseBar';
import { usePurchase } from './Purchase/usePurchase';
import { type ProductNavigation, useProductPage } from './useProductPage';
import { useProductReports } from './useProductReports';

interface ProductScreenProps {
  /** It opens in the shop, and above the bag. */
  navigation: SearchHeaderProps['navigation'] & {
    navigate(screen: 'Product', params: HomeRoutes['Product']): void;
  } & ProductNavigation;
  route: { params: HomeRoutes['Product'] };
}

/** Everything about one product. Others may take its place on the same page. */
export const ProductScreen = ({ navigation, route }: ProductScreenProps) => {
  const dispatch = useDispatch<AppDispatch>();
  const scroll = useRef<ScrollView>(null);
  const { opened, urlKey } = useProductPage(navigation, route.params);
  const product = useSelector(selectShownProduct);
  const status = useSelector(selectProductLoadingStatus);
  const isFailed = status === Status.FAILED;
  const selectedSizeSku = useSelector(selectChosenSize)?.sku;
  const currentPromo = useSelector(selectCurrentPromo);
  const superPaquetePromo = useSelector(selectSuperPaquetePromo);
  const [priceRecord, setPriceRecord] = useState<ProductAnalytics>();
  const record = useProductReports(priceRecord);
  const { height: pictureHeight } = usePictureSize();
  const [isPictureGone, setPictureGone] = useState(false);
  // Picture and price come first; the rest follows a moment later.
  const isPictureDrawn = useLater(30);
  const sheets = useSheets<ProductSheet>();
  const purchase = usePurchase(sheets, record);
  useFreshData(() => dispatch(refreshProduct()));

  const backToTop = () => scroll.current?.scrollTo({ y: 0, animated: false });
  // biome-ignore lint/correctness/useExhaustiveDependencies: whenever the page is opened anew
  useEffect(backToTop, [opened]);
  const setUrlKey = (next: string, isSameDesign = false) => {
    if (!isSameDesign) backToTop();
    void dispatch(switchProduct(next, isSameDesign));
  };

  return (
    <View style={styles.page}>
      <Screen
        ref={scroll}
        header={<SearchHeader navigation={navigation} height={HEADER} />}
        footer={
          !isFailed && <PurchaseBar addToBag={purchase.addToBag} addToList={purchase.addToList} />
        }
        onScroll={({ nativeEvent }) =>
          setPictureGone(nativeEvent.contentOffset.y > pictureHeight - BAR)
        }
        contentStyle={styles.content}
      >
        <Loadable
          status={status}
          data={isFailed ? null : urlKey}
          placeholder={null}
          failure="No pudimos cargar el producto"
          onRetry={() => dispatch(reloadProduct())}
        >
          {(shownKey) => (
            <>
              <PriceAndImageSection
                urlKey={shownKey}
                isSwitched={route.params.isSwitched}
                singleResult={opened.singleResult}
                selectedSizeSku={selectedSizeSku}
                currentPromo={currentPromo}
                superPaquetePromo={superPaquetePromo}
                toggleSociaModal={() => sheets.showSheet('memberPrice')}
                setAnalyticsProductInfo={setPriceRecord}
              />
              {product && isPictureDrawn && (
                <View style={styles.choices}>
                  {product.sku !== DEVOLUTION_GUIDE_ID && (
                    <AttributesSection
                      urlKey={shownKey}
                      setUrlKey={(next) => setUrlKey(next, true)}
                      toggleCatalogsModal={() => sheets.showSheet('catalogs')}
                    />
                  )}
                  <ChosenSize openStores={() => sheets.showSheet('stores')} />
                  <BundleProducts setUrlKey={setUrlKey} />
                </View>
              )}
              {isPictureDrawn && <FooterSection setUrlKey={setUrlKey} />}
            </>
          )}
        </Loadable>
      </Screen>
      <View style={styles.bar}>
        <ProductBar
          title={isPictureGone ? writeProductName(product?.name) : null}
          urlKey={urlKey}
          onBack={navigation.goBack}
        />
      </View>
      {isPictureDrawn && (
        <ProductSheets
          sheets={sheets}
          purchase={purchase}
          openProduct={(next) => navigation.navigate(Routes.Product, { urlKey: next })}
        />
      )}
    </View>
  );
};

const HEADER = 48;
/** It lies over the picture. */
const BAR = 52;

const styles = StyleSheet.create({
  page: { flex: 1 },
  bar: { position: 'absolute', top: HEADER, left: 0, right: 0, pointerEvents: 'box-none' },
  content: { padding: 0 },
  choices: { gap: 12, paddingHorizontal: 16, paddingBottom: 16 },
});
