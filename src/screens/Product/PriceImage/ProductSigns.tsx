import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { Text } from '@/components/kit/Text/Text';
import { SecondUnitBadge } from '@/components/ProductCard/DiscountBadges';
import { PromotionLabel } from '@/components/PromotionLabel/PromotionLabel';
import { getColor } from '@/components/PromotionLabel/promotionColors';
import { SEGUNDO_AL_50 } from '@/config/constants';
import { remoteConfigs } from '@/config/remoteConfig';
import { getMissingSizesOnPage } from '@/domain/missingSizes';
import type { ProductFull, ProductPromotion } from '@/domain/product';
import { getProductTags } from '@/domain/promotions';
import {
  selectArrivalDatesResponse,
  selectIsSoldOut,
  selectProductAvailabilityStatus,
  selectProductSizes,
} from '@/state/product/productSelectors';
import { selectShowNegadosInfo } from '@/state/search/searchSelectors';
import { selectViewer } from '@/state/user/userSelectors';
import { Colors } from '@/theme/colors';
import { Status } from '@/utils/status';

interface ProductSignsProps {
  product: ProductFull;
  currentPromo: ProductPromotion | null;
}

/** Its offers, its number, and what a store lacks of it. */
export const ProductSigns = ({ product, currentPromo }: ProductSignsProps) => {
  const { isSocia, clientMode } = useSelector(selectViewer);
  const isSoldOut = useSelector(selectIsSoldOut);
  const isChecking = useSelector(selectProductAvailabilityStatus) === Status.LOADING;
  const offerFlag = (isSocia ? product.offer_flag : product.offer_flag_customer) ?? '';
  const { promotionTag, isTag } = getProductTags(offerFlag, product.labels?.[0]);
  const isNew = Boolean(product.is_new);
  // Her clients pay each piece in full; as on the cards, they aren't promised the second one at half price.
  const isForClient = isSocia && clientMode;
  return (
    <>
      <View style={styles.row}>
        {(isNew || Boolean(promotionTag)) && (
          <PromotionLabel
            color={getColor(offerFlag, isNew, isTag)}
            isNew={isNew}
            offerLabel={promotionTag}
            // Until the stores have answered, nobody says that it isn't there yet.
            inventory={!isSoldOut}
            customStyle={styles.tag}
          />
        )}
        {currentPromo?.name === SEGUNDO_AL_50 && !isForClient && (
          <View style={styles.secondUnit}>
            <SecondUnitBadge promotion={currentPromo} />
          </View>
        )}
        <Text category="b12" selectable testID="product-id">
          ID {product.sku}
        </Text>
        {isChecking && (
          <Text category="b15" numberOfLines={1} style={styles.checking}>
            Obteniendo disponibilidad...
          </Text>
        )}
      </View>
      <MissingSizes />
    </>
  );
};

/** Where no store is chosen, this one's stock counts. */
const REFERENCE_STORE_ID = 5;

const MissingSizes = () => {
  const isAskedFor = useSelector(selectShowNegadosInfo) && remoteConfigs.negadosFlag();
  const { storeId = REFERENCE_STORE_ID } = useSelector(selectViewer);
  const inventory = useSelector(selectProductSizes);
  const arrivals = useSelector(selectArrivalDatesResponse);
  if (!isAskedFor) return null;
  const missing = getMissingSizesOnPage(inventory, arrivals, storeId);
  if (!missing.displayProductsUnavailable) return null;
  return (
    <View>
      <Text category="b12">Llegan el: {missing.nextArrival}</Text>
      <Text category="b12" style={styles.missing}>
        {missing.sizesLabel}
      </Text>
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
  tag: { alignSelf: 'center' },
  secondUnit: { borderRadius: 6, overflow: 'hidden' },
  // In what is left of the line: one of its own would push the prices down, only to let them jump back.
  checking: { flexGrow: 1, flexShrink: 1, flexBasis: 0, color: Colors.GRAY_800 },
  missing: { color: Colors.BRAND_RED_600 },
});
