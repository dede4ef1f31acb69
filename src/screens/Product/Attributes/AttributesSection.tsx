import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { Loadable } from '@/components/Loadable/Loadable';
import { SizesList } from '@/screens/Product/Sizes/SizesList';
import { SizesSkeleton } from '@/screens/Product/Sizes/SizesSkeleton';
import { chooseSize, reloadProduct } from '@/state/product/productPageOperations';
import {
  selectChosenSize,
  selectIsNextArrival,
  selectProductAvailabilityStatus,
  selectProductSizeAvailabilities,
} from '@/state/product/productSelectors';
import type { AppDispatch } from '@/state/store';
import { BundleProducts } from './BundleProducts';
import { CatalogsLink } from './CatalogsLink';
import { ColorPicker } from './ColorPicker';

interface AttributesSectionProps {
  /** Of the product on show. */
  urlKey: string;
  /** Shows another product on the same page; of the same design, without moving the page. */
  setUrlKey: (urlKey: string, isSameDesign?: boolean) => void;
  toggleCatalogsModal: () => void;
}

/** What there is to choose from: colours, sizes, and what goes with the product in a bundle. */
export const AttributesSection = ({
  urlKey,
  setUrlKey,
  toggleCatalogsModal,
}: AttributesSectionProps) => {
  const dispatch = useDispatch<AppDispatch>();
  const sizes = useSelector(selectProductSizeAvailabilities);
  const status = useSelector(selectProductAvailabilityStatus);
  const chosenSize = useSelector(selectChosenSize);
  const isNextArrival = useSelector(selectIsNextArrival);
  return (
    <View style={styles.section}>
      <ColorPicker urlKey={urlKey} setUrlKey={(key) => setUrlKey(key, true)} />
      {!isNextArrival && (
        <Loadable
          status={status}
          data={sizes}
          placeholder={<SizesSkeleton />}
          failure="No pudimos consultar las tallas"
          onRetry={() => dispatch(reloadProduct())}
        >
          {(found) => (
            <SizesList
              sizes={found}
              selectedSize={chosenSize?.size_label}
              handleSelectSize={(size) => dispatch(chooseSize(size))}
            />
          )}
        </Loadable>
      )}
      <CatalogsLink onPress={toggleCatalogsModal} />
      <BundleProducts setUrlKey={setUrlKey} />
    </View>
  );
};

const styles = StyleSheet.create({
  section: { gap: 8 },
});
