import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { Start } from '@/assets/icons/Start';
import { Dropdown } from '@/components/kit/Dropdown/Dropdown';
import { Text } from '@/components/kit/Text/Text';
import {
  selectIsFootwear,
  selectRelatedProducts,
  selectRelatedProductsStatus,
  selectSelectedProduct,
  selectSuggestedProducts,
} from '@/state/product/productSelectors';
import { Colors } from '@/theme/colors';
import { Status } from '@/utils/status';
import { PaymentShippingReturns } from './PaymentShippingReturns';
import { ProductDetails } from './ProductDetails';
import { RelatedProductsList, type RelatedProductsListProps } from './RelatedProductsList';
import { StoreProductDetails } from './StoreProductDetails';
import { RelatedProductsSkeleton } from './skeletons';

interface FooterSectionProps {
  /** Shows another product on the same page, from its top. Loads it, too. */
  setUrlKey: (urlKey: string) => void;
}

/** Where the product stands in the store, its details, what the shop promises, and others like it. */
export const FooterSection = ({ setUrlKey }: FooterSectionProps) => {
  // While it is loaded anew for another store, everything stays where it is.
  const isThere = useSelector(selectSelectedProduct) !== null;
  if (!isThere) return null;
  return (
    <View>
      <Dropdown header="Ubicación en tienda" titleCategory="b1" customExpanded>
        <StoreProductDetails />
      </Dropdown>
      <Dropdown header="Detalles del producto" titleCategory="b1">
        <ProductDetails />
      </Dropdown>
      <Dropdown header="Pagos, envío y devoluciones" titleCategory="b1">
        <PaymentShippingReturns />
      </Dropdown>
      <OthersLikeIt setUrlKey={setUrlKey} />
    </View>
  );
};

const OthersLikeIt = ({ setUrlKey }: FooterSectionProps) => {
  const related = useSelector(selectRelatedProducts);
  const alternatives = useSelector(selectSuggestedProducts);
  const isLoading = useSelector(selectRelatedProductsStatus) === Status.LOADING;
  const isFootwear = useSelector(selectIsFootwear);
  if (isLoading) return <RelatedProductsSkeleton />;
  if (related.length === 0) return null;
  return (
    <>
      {alternatives.length > 0 && (
        <Block
          title="Alternativas a este producto"
          isStarred
          {...{ products: alternatives, setUrlKey, isFootwear, testID: 'alternative-products' }}
        />
      )}
      <Block
        title="También podrían gustarte"
        {...{ products: related, setUrlKey, isFootwear, testID: 'related-products' }}
      />
    </>
  );
};

interface BlockProps extends RelatedProductsListProps {
  title: string;
  isStarred?: boolean;
}

const Block = ({ title, isStarred, ...list }: BlockProps) => (
  <View style={styles.block}>
    <View style={styles.title}>
      {isStarred && <Start width={30} height={30} color={Colors.BRAND_PINK_600} />}
      <Text category="t2" role="heading">
        {title}
      </Text>
    </View>
    <RelatedProductsList {...list} />
  </View>
);

const styles = StyleSheet.create({
  block: { paddingTop: 20 },
  title: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 16 },
});
