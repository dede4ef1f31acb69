import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { Loadable } from '@/components/kit/Loadable/Loadable';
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
import { CatalogsLink } from './CatalogsLink';
import { ColorPicker } from './ColorPicker';

interface AttributesSectionProps {
  /** Of the product on show. */
  urlKey: string;
  /** Shows the same design in another colour on the same page. */
  setUrlKey: (urlKey: string) => void;
  toggleCatalogsModal: () => void;
}

/** What there is to choose from: colours and sizes; and the catalogs that show it. */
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
      <ColorPicker urlKey={urlKey} setUrlKey={setUrlKey} />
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
    </View>
  );
};

const styles = StyleSheet.create({
  section: { gap: 8 },
});
