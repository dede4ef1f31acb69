import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Badge } from '@/components/kit/Badge/Badge';
import { NoImage } from '@/components/kit/NoImage/NoImage';
import { Picture } from '@/components/kit/Picture/Picture';
import { QuantitySelector } from '@/components/kit/QuantitySelector/QuantitySelector';
import { Text } from '@/components/kit/Text/Text';
import { Touchable } from '@/components/kit/Touchable/Touchable';
import { cloudinaryUrl } from '@/config/buildSettings';
import { DEVOLUTION_GUIDE_ID } from '@/config/constants';
import { imageThumbnailSize } from '@/config/imageSizes';
import { multiply } from '@/domain/prices';
import { beginPlace } from '@/platform/doubleTap';
import { Colors } from '@/theme/colors';
import { TOUCH_TARGET } from '@/theme/controlSizes';
import { formatPrice, writeProductName } from '@/utils/formatting';
import { useIsNarrow } from '@/utils/useIsNarrow';
import { useBagAnalytics } from './useBagAnalytics';

interface CartItemProps {
  /**
   * "normal": just added to the bag; "edit": in the bag; "checkout": in the order's summary;
   * "alternative": in lists to read; "custom": in lists that can be edited.
   */
  displayType?: 'normal' | 'edit' | 'checkout' | 'alternative' | 'custom';
  /** The picture's path on the image service. */
  image: string;
  name: string;
  productId?: string;
  color: string;
  size: string;
  /** Of one piece. None is shown while it isn't known. */
  price: number | string | undefined;
  qty?: number;
  /** Handed back with every change. */
  itemId?: number | string;
  displayImageBorders?: boolean;
  /** In "custom": the quantity can be changed. */
  isEditing?: boolean;
  /** In "custom". */
  displayDelete?: boolean;
  /** Takes the place of the line's amount, where that has a column of its own. */
  RenderCustomPrice?: () => ReactNode;
  onDelete?(itemId: number | string): void;
  onEditItem?(itemId: number | string, qty: number): void;
  onItemPress?: () => void;
  quantitySelectorDisabled?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** One line of the bag, of an order or of a list. */
export const CartItem = ({
  displayType = 'normal',
  image,
  name,
  productId = '',
  color,
  size,
  price,
  qty = 1,
  itemId = '',
  displayImageBorders = true,
  isEditing = false,
  displayDelete = true,
  RenderCustomPrice,
  onDelete,
  onEditItem,
  onItemPress,
  quantitySelectorDisabled = false,
  style,
}: CartItemProps) => {
  const isInBag = displayType === 'edit';
  const isCustom = displayType === 'custom';
  const analytics = useBagAnalytics({ productId, price: Number(price ?? 0), quantity: qty });

  const changeTo = (quantity: number) => {
    if (!onEditItem) return;
    onEditItem(itemId, quantity);
    if (isInBag) analytics[quantity > qty ? 'addPiece' : 'removePiece']();
  };
  const remove = () => {
    // The next line comes to lie under her finger.
    beginPlace();
    onDelete?.(itemId);
    if (isInBag) analytics.removeLine();
  };

  // Beside a column of prices, small phones have no room left for the name.
  const isNarrow = useIsNarrow();
  const isPriceBelow = isNarrow && RenderCustomPrice !== undefined;

  const total = price !== undefined && <Total name={name} amount={multiply(price, qty)} />;
  const selector = (
    <QuantitySelector
      qty={qty}
      disabled={quantitySelectorDisabled}
      onAdd={() => changeTo(qty + 1)}
      onRemove={() => changeTo(qty - 1)}
    />
  );

  return (
    <View style={[styles.row, style]}>
      <View>
        <Touchable
          // The name beside it does the same.
          aria-hidden
          tabIndex={-1}
          disabled={!onItemPress}
          style={[styles.picture, displayImageBorders && styles.framed]}
          onPress={onItemPress}
        >
          {image ? (
            <Picture uri={`${cloudinaryUrl}${imageThumbnailSize}${image}`} />
          ) : (
            <NoImage iconSize={40} hideLabel />
          )}
        </Touchable>
        {displayType === 'checkout' && (
          <View style={styles.badge}>
            <Badge number={qty} categoryText="s1" style={styles.badgeCircle} />
          </View>
        )}
        {(isInBag || (isCustom && displayDelete)) && (
          <Touchable
            role="button"
            aria-label={`Eliminar ${name}${size ? `, talla ${size}` : ''}`}
            testID="deleteCartItemButtonID"
            style={styles.delete}
            onPress={remove}
          >
            <Text category="b2" style={styles.deleteLabel}>
              Eliminar
            </Text>
          </Touchable>
        )}
      </View>

      <View style={styles.info}>
        <Touchable role={onItemPress && 'button'} disabled={!onItemPress} onPress={onItemPress}>
          <Text category="b9" numberOfLines={isNarrow ? 3 : 2} testID="nameCartItemTestID">
            {writeProductName(name)}
          </Text>
        </Touchable>
        <Attribute label="ID" value={productId} selectable />
        {productId !== DEVOLUTION_GUIDE_ID && (
          <Attribute label="Color" value={color} testID="colorItemAttributeTestID" />
        )}
        <Attribute label="Talla" value={size} testID="sizeItemAttributeTestID" />
        {(displayType === 'alternative' || (isCustom && !isEditing)) && (
          <Attribute label="Cantidad" value={qty} testID="quantityItemAttributeTestID" />
        )}
        {isCustom && isEditing && <View style={styles.selector}>{selector}</View>}
        {isInBag && (
          <View style={[styles.selector, styles.selectorAndTotal]}>
            {selector}
            {total}
          </View>
        )}
        {displayType === 'normal' && <View style={styles.inlineTotal}>{total}</View>}
        {isPriceBelow && <RenderCustomPrice />}
      </View>

      {!isInBag && displayType !== 'normal' && !isPriceBelow && (
        <View>{RenderCustomPrice ? <RenderCustomPrice /> : total}</View>
      )}
    </View>
  );
};

const Total = ({ name, amount }: { name: string; amount: number }) => {
  const text = formatPrice(amount);
  return (
    <Text
      category="b10"
      testID={`${name}priceCartItemTestID`}
      accessibilityLabel={`${text.replace('$', '')} pesos`}
    >
      {text}
    </Text>
  );
};

interface AttributeProps {
  label: string;
  value: string | number;
  selectable?: boolean;
  testID?: string;
}

const Attribute = ({ label, value, selectable, testID }: AttributeProps) => (
  <Text
    category="b2"
    // On small phones a size would end after its first letter.
    numberOfLines={2}
    selectable={selectable}
    style={styles.attribute}
    testID={testID}
  >
    {label}: {value}
  </Text>
);

const PICTURE = 88;
const BADGE = 24;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12 },
  picture: { width: PICTURE, height: PICTURE, overflow: 'hidden' },
  framed: { borderWidth: 0.5, borderColor: Colors.GRAY_800, backgroundColor: Colors.WHITE },
  // It leaves the name beside the picture some air.
  badge: { position: 'absolute', top: -BADGE / 4, right: -BADGE / 4 },
  badgeCircle: {
    width: BADGE,
    height: BADGE,
    borderRadius: BADGE / 2,
    backgroundColor: Colors.GRAY_800,
  },
  delete: {
    width: PICTURE,
    minHeight: TOUCH_TARGET,
    alignItems: 'center',
    justifyContent: 'center',
  },
  deleteLabel: { color: Colors.BRAND_BLUE_500 },
  info: { flex: 1, minWidth: 0, gap: 2 },
  attribute: { color: Colors.GRAY_800 },
  selector: { marginTop: 8 },
  selectorAndTotal: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  inlineTotal: { alignItems: 'flex-end' },
});
