/*
 * Explains digital and printed catalogs in a bottom sheet with two tabs. Both tabs use the same
 * layout, filled from the texts in catalogTypes and an icon that is passed in ready made. The
 * sheet keeps no state of its own about being open: the caller owns that and passes it down.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { DigitalCatalog } from '@/assets/icons/DigitalCatalog';
import { PrintedCatalog } from '@/assets/icons/PrintedCatalog';
import { BottomSheetModal } from '@/components/kit/BottomSheetModal/BottomSheetModal';
import { Text } from '@/components/kit/Text/Text';
import { TabsComponent } from '@/components/TabsComponent/TabsComponent';
import { Colors } from '@/theme/colors';
import { type CatalogType, digitalCatalog, printedCatalog } from './catalogTypes';

/**
 * Spread as they are into BottomSheetModal, so the names here must be the ones the modal expects.
 */
interface CatalogTypeSheetProps {
  isVisible: boolean;
  /**
   * The caller has to set isVisible to false here, as nothing in this component does it.
   */
  handleClose: () => void;
}

/** Helps her choose between catalogs on paper and on the phone. */
export const CatalogTypeSheet = (props: CatalogTypeSheetProps) => (
  <BottomSheetModal {...props} showCloseButton accessibilityLabel="Tipos de catálogos">
    <TabsComponent
      testID="catalogTypeModalContentTestID"
      title="Tipos de catálogos"
      firstTabTitle="Digital"
      FirstTabComponent={
        <CatalogTypeInfo
          catalogType={digitalCatalog}
          icon={<DigitalCatalog width={56} height={56} color={Colors.BRAND_PINK_500} />}
        />
      }
      secondTabTitle="Impreso"
      SecondTabComponent={
        <CatalogTypeInfo
          catalogType={printedCatalog}
          icon={<PrintedCatalog width={56} height={56} color={Colors.BRAND_PINK_500} />}
        />
      }
    />
  </BottomSheetModal>
);

/**
 * A bullet's text is its key too, so the points of one catalog type must differ from one another.
 */
const CatalogTypeInfo = ({ catalogType, icon }: { catalogType: CatalogType; icon: ReactNode }) => (
  <View style={styles.info}>
    <View style={styles.icon}>{icon}</View>
    <Text category="h6" role="heading">
      {catalogType.title}
    </Text>
    <Text category="b2">{catalogType.description}</Text>
    <Text category="b1">Recomendado para:</Text>
    <Text category="b2">{catalogType.subtitle}</Text>
    {catalogType.bulletPoints.map((point) => (
      <View key={point} style={styles.point}>
        <View style={styles.dot} />
        <Text category="b2" style={styles.text}>
          {point}
        </Text>
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  info: { gap: 12, padding: 16, paddingBottom: 32 },
  icon: { alignSelf: 'center' },
  point: { flexDirection: 'row', gap: 12 },
  // In the middle of the first line.
  dot: {
    width: 8,
    height: 8,
    marginTop: 7,
    borderRadius: 4,
    backgroundColor: Colors.BRAND_GREEN_600,
  },
  text: { flex: 1 },
});
