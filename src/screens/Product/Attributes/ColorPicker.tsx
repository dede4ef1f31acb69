import { Pressable, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { Text } from '@/components/kit/Text/Text';
import { pressedState } from '@/platform/pressedState';
import {
  selectProductColorVariants,
  selectSelectedProduct,
} from '@/state/product/productSelectors';
import { Colors } from '@/theme/colors';
import { TOUCH_TARGET } from '@/theme/controlSizes';
import { logAnalyticsSelectAttribute } from '@/utils/analytics';

interface ColorPickerProps {
  /** Of the product on show. */
  urlKey: string;
  /** Shows another product on the same page. */
  setUrlKey: (urlKey: string) => void;
}

/** The same design in other colours, each a product of its own. */
export const ColorPicker = ({ urlKey, setUrlKey }: ColorPickerProps) => {
  const variants = useSelector(selectProductColorVariants) ?? [];
  const isLoaded = useSelector(selectSelectedProduct) !== null;
  if (!isLoaded) return <View style={styles.row} />;
  const chosen = variants.find(({ url_key, sku }) => urlKey === url_key || urlKey === sku);
  return (
    variants.length > 0 && (
      <View style={styles.row}>
        <Text category="b12" style={styles.name}>
          {'Color: '}
          <Text category="b13">{chosen?.color_name}</Text>
        </Text>
        {variants.map(({ sku, url_key, color_name, color_hex }) => (
          <Pressable
            key={sku}
            role="button"
            aria-label={`Color ${color_name}`}
            {...pressedState(sku === chosen?.sku)}
            style={styles.target}
            onPress={() => {
              if (sku === chosen?.sku) return;
              setUrlKey(url_key);
              void logAnalyticsSelectAttribute({ attribute: 'color', value: color_name });
            }}
          >
            <View style={[styles.holder, sku === chosen?.sku && styles.chosen]}>
              <View style={[styles.swatch, { backgroundColor: color_hex }]} />
            </View>
          </Pressable>
        ))}
      </View>
    )
  );
};

const styles = StyleSheet.create({
  // Its place is kept while the colours are on their way.
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', minHeight: TOUCH_TARGET },
  name: { marginRight: 8 },
  target: {
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: TOUCH_TARGET,
    minHeight: TOUCH_TARGET,
  },
  holder: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 30,
    height: 30,
    borderWidth: 1,
    borderRadius: 15,
    borderColor: Colors.TRANSPARENT,
    backgroundColor: Colors.WHITE,
  },
  chosen: { borderColor: Colors.TEXT_BLACK_500 },
  swatch: {
    width: 22,
    height: 22,
    borderWidth: 1,
    borderRadius: 11,
    // White on white would not be seen.
    borderColor: Colors.GRAY_400,
  },
});
