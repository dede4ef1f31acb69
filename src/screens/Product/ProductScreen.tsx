import { useRef, useState } from 'react';
import type { ScrollView } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { BottomSheetModal } from '@/components/BottomSheetModal/BottomSheetModal';
import { Screen } from '@/components/Screen/Screen';
import { SearchHeader } from '@/components/SearchHeader/SearchHeader';
import type { ProductAnalytics } from '@/domain/productAnalytics';
import type { HomeRoutes, TabScreenProps } from '@/routes/routeParams';
import { useKeptSlice } from '@/state/keptSlices';
import { keptProduct } from '@/state/product/keptProduct';
import { showProduct } from '@/state/product/productPageOperations';
import {
  selectChosenSize,
  selectCurrentPromo,
  selectSuperPaquetePromo,
} from '@/state/product/productSelectors';
import type { AppDispatch } from '@/state/store';
import { useSheet } from '@/utils/useSheet';
import { FooterSection } from './Footer/FooterSection';
import { SociaPrice } from './Margins/SociaPrice';
import { PriceAndImageSection } from './PriceImage/PriceAndImageSection';
import { useProductPage } from './useProductPage';

/** Everything about one product. Others may take its place on the same page. */
export const ProductScreen = ({ navigation, route }: TabScreenProps<HomeRoutes, 'Product'>) => {
  const dispatch = useDispatch<AppDispatch>();
  const scroll = useRef<ScrollView>(null);
  const urlKey = useProductPage(navigation, route.params.urlKey);
  const selectedSizeSku = useSelector(selectChosenSize)?.sku;
  const currentPromo = useSelector(selectCurrentPromo);
  const superPaquetePromo = useSelector(selectSuperPaquetePromo);
  const [, setAnalyticsProductInfo] = useState<ProductAnalytics>();
  const sociaPrice = useSheet();
  useKeptSlice(keptProduct);

  const setUrlKey = (next: string) => {
    scroll.current?.scrollTo({ y: 0, animated: false });
    void dispatch(showProduct(next));
  };

  return (
    <Screen
      ref={scroll}
      header={<SearchHeader navigation={navigation} height={48} />}
      contentStyle={{ padding: 0 }}
    >
      {urlKey && (
        <>
          <PriceAndImageSection
            urlKey={urlKey}
            singleResult={route.params.singleResult}
            selectedSizeSku={selectedSizeSku}
            currentPromo={currentPromo}
            superPaquetePromo={superPaquetePromo}
            toggleSociaModal={sociaPrice.open}
            setAnalyticsProductInfo={setAnalyticsProductInfo}
          />
          <FooterSection setUrlKey={setUrlKey} />
        </>
      )}
      <BottomSheetModal
        isVisible={sociaPrice.isOpen}
        handleClose={sociaPrice.close}
        showCloseButton
      >
        <SociaPrice
          selectedSizeSku={selectedSizeSku}
          currentPromo={currentPromo}
          handleOnPress={sociaPrice.close}
        />
      </BottomSheetModal>
    </Screen>
  );
};
