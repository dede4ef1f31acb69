import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { BagWithBackgroundCircle } from '@/assets/icons/BagWithBackgroundCircle';
import { DownloadCircleIcon } from '@/assets/icons/DownloadCircleIcon';
import { Gift } from '@/assets/icons/Gift';
import { ActivityIndicator } from '@/components/kit/ActivityIndicator/ActivityIndicator';
import { IconButton } from '@/components/kit/IconButton/IconButton';
import { Picture } from '@/components/kit/Picture/Picture';
import { Text } from '@/components/kit/Text/Text';
import { Touchable } from '@/components/kit/Touchable/Touchable';
import { getCatalogCover } from '@/domain/catalogPages';
import type { CatalogRecord } from '@/domain/catalogs';
import { addItemToCart } from '@/state/cart/cartOperations';
import type { AppDispatch } from '@/state/store';
import { Colors } from '@/theme/colors';
import { TOUCH_TARGET } from '@/theme/controlSizes';

interface CatalogTileProps {
  catalog: CatalogRecord;
  index: number;
  isCustom: boolean;
  /** Members take the catalog out, or buy it printed. */
  canTakeOut: boolean;
  onPress: () => void;
  onPressShare: () => void;
  /** The printed catalog is in the bag. */
  onAdded: () => void;
}

export const CatalogTile = ({
  catalog,
  index,
  isCustom,
  canTakeOut,
  onPress,
  onPressShare,
  onAdded,
}: CatalogTileProps) => {
  const { name, free, download_url, price_member } = catalog;
  return (
    <View style={styles.tile}>
      <Touchable
        role="link"
        aria-label={[`Catálogo ${name}`, free && FREE].filter(Boolean).join(', ')}
        testID={`catalog-item-${index}-testID`}
        style={styles.cover}
        onPress={onPress}
      >
        <Picture uri={getCatalogCover(catalog)} fit="cover" />
      </Touchable>
      {free && (
        <Text category="b7" aria-hidden style={styles.tag}>
          {FREE}
        </Text>
      )}
      {!isCustom && (
        <View style={styles.buttons}>
          {free && (
            <View aria-hidden style={styles.gift} testID={`catalog-item-free-${index}-testID`}>
              <Gift size={DISC} />
            </View>
          )}
          {canTakeOut && download_url !== '' && (
            <IconButton
              label={`Descargar o compartir ${name}`}
              testID={`catalog-item-share-${index}-testID`}
              onPress={onPressShare}
            >
              <DownloadCircleIcon
                width={DISC}
                height={DISC}
                backgroundColor={Colors.BRAND_PINK_500}
              />
            </IconButton>
          )}
          {canTakeOut && Boolean(price_member) && (
            <BagPrintedCatalog catalog={catalog} index={index} onAdded={onAdded} />
          )}
        </View>
      )}
    </View>
  );
};

const FREE = 'Personalízalo GRATIS';
const DISC = 36;

const BagPrintedCatalog = ({
  catalog,
  index,
  onAdded,
}: Pick<CatalogTileProps, 'catalog' | 'index' | 'onAdded'>) => {
  const dispatch = useDispatch<AppDispatch>();
  const [isAdding, setAdding] = useState(false);

  const add = async () => {
    setAdding(true);
    const item = {
      sku: String(catalog.sku ?? ''),
      productId: String(catalog.product_id ?? ''),
      name: catalog.name,
      price: Number(catalog.price_member),
      qty: 1,
      thumbnail: catalog.cover_url ?? '',
      attributes: { color: 'MULTICOLOR', size: '48', sizeLabel: 'UNITALLA' },
    };
    if (await dispatch(addItemToCart({ item }))) onAdded();
    setAdding(false);
  };

  return (
    <IconButton
      label={`Comprar ${catalog.name} impreso`}
      testID={`catalog-item-bag-${index}-testID`}
      disabled={isAdding}
      onPress={add}
    >
      {isAdding ? (
        <View style={styles.adding}>
          <ActivityIndicator size={5} color={Colors.WHITE} />
        </View>
      ) : (
        <BagWithBackgroundCircle width={DISC} height={DISC} />
      )}
    </IconButton>
  );
};

const styles = StyleSheet.create({
  tile: { flex: 1 },
  cover: { flex: 1, borderRadius: 8, overflow: 'hidden', backgroundColor: Colors.GRAY_200 },
  tag: {
    position: 'absolute',
    // Above the title that is printed on the cover, also on small phones.
    top: 4,
    right: 4,
    paddingHorizontal: 6,
    paddingVertical: 3,
    borderRadius: 4,
    overflow: 'hidden',
    fontSize: 11,
    color: Colors.WHITE,
    backgroundColor: Colors.BRAND_PINK_500,
  },
  buttons: { position: 'absolute', right: 4, bottom: 4, flexDirection: 'row' },
  gift: {
    width: TOUCH_TARGET,
    height: TOUCH_TARGET,
    alignItems: 'center',
    justifyContent: 'center',
  },
  adding: {
    width: DISC,
    height: DISC,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: DISC / 2,
    backgroundColor: Colors.BRAND_PINK_500,
  },
});
