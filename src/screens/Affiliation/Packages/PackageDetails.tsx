import { StyleSheet, View } from 'react-native';
import { BottomSheetModal } from '@/components/kit/BottomSheetModal/BottomSheetModal';
import { Button } from '@/components/kit/Button/Button';
import { CustomScrollView } from '@/components/kit/CustomScrollView/CustomScrollView';
import { Picture } from '@/components/kit/Picture/Picture';
import { Text } from '@/components/kit/Text/Text';
import { getOptimizedMediaUrl } from '@/domain/media';
import type { OnboardingPackage } from '@/domain/onboarding';
import { Colors } from '@/theme/colors';
import { sheetPadding } from '@/theme/sheetPadding';
import { SURFACE_RADIUS } from '@/theme/surfaces';
import { PackageType } from './PackageType';

interface PackageDetailsProps {
  catalog: OnboardingPackage;
  onSelectCatalog: (catalog: OnboardingPackage) => void;
}

interface PackageDetailsSheetProps extends Pick<PackageDetailsProps, 'onSelectCatalog'> {
  /** The sheet is open while there is one. */
  catalog?: OnboardingPackage;
  handleClose: () => void;
}

/** The catalogs in a package, one by one. */
export const PackageDetailsSheet = ({
  catalog,
  handleClose,
  onSelectCatalog,
}: PackageDetailsSheetProps) => (
  <BottomSheetModal
    isVisible={catalog !== undefined}
    handleClose={handleClose}
    showCloseButton
    accessibilityLabel={catalog?.title}
  >
    {catalog && <PackageDetails catalog={catalog} onSelectCatalog={onSelectCatalog} />}
  </BottomSheetModal>
);

const PackageDetails = ({ catalog, onSelectCatalog }: PackageDetailsProps) => {
  const { id, type, title, subtitle, description, price, catalogs } = catalog;
  return (
    <CustomScrollView testID="catalogDetailsTestID" contentContainerStyle={styles.content}>
      <View style={styles.head}>
        <Text category="t2" role="heading" style={styles.title}>
          {title}
        </Text>
        <PackageType type={type} />
      </View>
      <Text category="b9">{subtitle}</Text>
      <Text category="b2">{`${description}.`}</Text>
      <Text category="b1">Este paquete contiene:</Text>
      <CustomScrollView horizontal style={styles.covers}>
        {catalogs.map((inside) => (
          <View key={inside.id} style={styles.catalog}>
            <View style={styles.cover}>
              <Picture uri={getOptimizedMediaUrl(inside.image)} fit="cover" />
            </View>
            <Text category="b1">{inside.title}</Text>
            <Text category="b12" style={styles.quiet}>{`ID: ${inside.id}`}</Text>
          </View>
        ))}
      </CustomScrollView>
      <Button
        size="large"
        testID={`selectCatalogDetailsButton${id}TestID`}
        onPress={() => onSelectCatalog(catalog)}
      >
        {`Seleccionar por $${price}`}
      </Button>
    </CustomScrollView>
  );
};

const styles = StyleSheet.create({
  content: { ...sheetPadding, gap: 12 },
  // Beside the button that closes the sheet.
  head: { flexDirection: 'row', alignItems: 'center', gap: 12, marginRight: 40 },
  title: { flexShrink: 1 },
  // From edge to edge.
  covers: { flexGrow: 0, marginHorizontal: -16, paddingLeft: 16 },
  catalog: { width: 168, gap: 4, marginRight: 12 },
  cover: { height: 246, overflow: 'hidden', borderRadius: SURFACE_RADIUS },
  quiet: { color: Colors.GRAY_800 },
});
