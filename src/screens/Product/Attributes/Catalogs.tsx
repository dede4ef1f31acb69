import { StyleSheet, View } from 'react-native';
import { CustomScrollView } from '@/components/kit/CustomScrollView/CustomScrollView';
import { Picture } from '@/components/kit/Picture/Picture';
import { Text } from '@/components/kit/Text/Text';
import { Touchable } from '@/components/kit/Touchable/Touchable';
import { Colors } from '@/theme/colors';
import { sheetPadding } from '@/theme/sheetPadding';
import { useProductCatalogs } from './useProductCatalogs';

interface CatalogsProps {
  /** Catalogs are products, too, with pages of their own. */
  onOpen: (urlKey: string) => void;
}

/** The covers of the catalogs that show the product. */
export const Catalogs = ({ onOpen }: CatalogsProps) => {
  const catalogs = useProductCatalogs();
  return (
    <View style={styles.content}>
      <Text category="b2" style={styles.text}>
        {`Este producto aparece en ${countCatalogs(catalogs.length)}:`}
      </Text>
      <CustomScrollView horizontal contentContainerStyle={styles.covers}>
        {catalogs.map(({ sku, url }) => (
          <Touchable
            key={sku}
            role="button"
            aria-label={`Catálogo ${sku}`}
            style={styles.cover}
            onPress={() => onOpen(sku)}
          >
            <Picture uri={url} fit="cover" />
          </Touchable>
        ))}
      </CustomScrollView>
    </View>
  );
};

export const countCatalogs = (count: number): string =>
  `${count} ${count > 1 ? 'catálogos' : 'catálogo'}`;

const styles = StyleSheet.create({
  content: {
    gap: 12,
    paddingBottom: sheetPadding.paddingBottom,
  },
  text: { marginHorizontal: 16 },
  covers: { gap: 12, paddingHorizontal: 16 },
  cover: {
    width: 175,
    height: 248,
    overflow: 'hidden',
    borderRadius: 8,
    backgroundColor: Colors.GRAY_200,
  },
});
