import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { Text } from '@/components/kit/Text/Text';
import { REPLACE_ATTRIBUTE_FIELDS } from '@/config/productAttributes';
import { selectProductDetails } from '@/state/product/productSelectors';
import { capitalize } from '@/utils/formatting';

const nameOf = (code: string) =>
  capitalize((REPLACE_ATTRIBUTE_FIELDS[code] ?? code).replaceAll('_', ' '));

/** What it is made of, where, and for whom. */
export const ProductDetails = () => (
  <View style={styles.section}>
    {useSelector(selectProductDetails).map(({ attribute_code, value }) => (
      <Text key={attribute_code} category="b2">
        <Text category="b1">{nameOf(attribute_code)}: </Text>
        {Number(value) === 0 ? 'n/a' : value}
      </Text>
    ))}
  </View>
);

const styles = StyleSheet.create({
  section: { gap: 8, paddingHorizontal: 16, paddingBottom: 20 },
});
