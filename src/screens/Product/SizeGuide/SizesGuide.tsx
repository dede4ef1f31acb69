import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { CustomScrollView } from '@/components/kit/CustomScrollView/CustomScrollView';
import { Text } from '@/components/kit/Text/Text';
import { TabsComponent } from '@/components/TabsComponent/TabsComponent';
import { BodyType, ProductType } from '@/domain/productTypes';
import { selectSizesAttributes } from '@/state/product/productSelectors';
import { Fonts } from '@/theme/fonts';
import { GENDER } from '@/utils/formatting';
import { BodyMeasures } from './BodyMeasures';
import { FootMeasures } from './FootMeasures';
import { SizesTable } from './SizesTable';
import { getSizeTables } from './sizeTables';

const wearers: Record<string, string | undefined> = {
  [BodyType.WOMAN]: 'damas',
  [BodyType.MAN]: 'caballeros',
  [BodyType.BOY]: 'niños',
  [BodyType.GIRL]: 'niñas',
  [BodyType.BABY]: 'bebés',
};

/** Which size to choose: the tables for this product, and how to measure. */
export const SizesGuide = () => {
  const { bodyType: wearer = '', productType } = useSelector(selectSizesAttributes);
  // What is made for baby girls is measured as for every baby.
  const bodyType = wearer === GENDER.BEBA.toLowerCase() ? BodyType.BABY : wearer;
  const isFootwear = productType === ProductType.FOOTWEAR;
  return (
    <TabsComponent
      title={`Guía de tallas ${wearers[bodyType] ?? ''}`}
      // The tab that stands leftmost.
      defaultTab={2}
      secondTabTitle="Tallas"
      SecondTabComponent={<Sizes isFootwear={isFootwear} bodyType={bodyType} />}
      firstTabTitle="Como medir"
      FirstTabComponent={isFootwear ? <FootMeasures /> : <BodyMeasures bodyType={bodyType} />}
      useScrollView={false}
    />
  );
};

const Sizes = ({ isFootwear, bodyType }: { isFootwear: boolean; bodyType: string }) => (
  <CustomScrollView contentContainerStyle={styles.content}>
    <Text category="b2">
      {isFootwear ? (
        <>
          {'Según las opiniones de nuestros clientes, este producto es '}
          <Text category="b2" style={Fonts.BOLD}>
            fiel al tamaño
          </Text>
          . Recomendamos pedir la talla que usas normalmente
        </>
      ) : (
        'Las medidas de la tabla de tallas son medidas corporales. Encuentra tu talla correcta en la tabla a continuación.'
      )}
    </Text>
    {getSizeTables(isFootwear, bodyType).map(({ title, headers, rows, note }) => (
      <View key={title ?? 'Tallas'} style={styles.table}>
        {title && (
          <Text category="b8" role="heading">
            {title}
          </Text>
        )}
        <SizesTable tableHeaders={headers} tableData={rows} />
        {note && <Text category="b12">{note}</Text>}
      </View>
    ))}
  </CustomScrollView>
);

const styles = StyleSheet.create({
  content: { gap: 20, padding: 16 },
  table: { gap: 8 },
});
