import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Text } from '@/components/kit/Text/Text';
import { OUTLET_IMPORTADOS } from '@/config/constants';
import { Colors } from '@/theme/colors';

interface PromotionLabelProps {
  color?: string;
  isNew?: boolean;
  /** Whether the product is in stock. */
  inventory?: boolean;
  offerLabel?: string;
  labelStyle?: StyleProp<TextStyle>;
  customStyle?: StyleProp<ViewStyle>;
}

/** The small coloured tag that names a product's offer, or says that it is new. */
export const PromotionLabel = ({
  color,
  isNew,
  inventory,
  offerLabel,
  labelStyle,
  customStyle,
}: PromotionLabelProps) => {
  const news = inventory ? 'NUEVO' : 'PRÓXIMA LLEGADA';
  const offer = offerLabel === 'Ofertas' ? '' : offerLabel?.toUpperCase();
  const text = offer || (isNew && news);
  if (!text) return null;
  return (
    <View
      style={[styles.tag, { backgroundColor: color }, customStyle]}
      testID="promotion-component"
    >
      <Text
        category="b7"
        numberOfLines={1}
        style={[styles.text, offerLabel === OUTLET_IMPORTADOS && styles.smallText, labelStyle]}
      >
        {text}
      </Text>
    </View>
  );
};

const styles = StyleSheet.create({
  tag: { zIndex: 1, alignSelf: 'flex-start', borderRadius: 5 },
  text: { paddingHorizontal: 5, paddingVertical: 3, color: Colors.WHITE },
  smallText: { paddingHorizontal: 3.5, fontSize: 11 },
});
