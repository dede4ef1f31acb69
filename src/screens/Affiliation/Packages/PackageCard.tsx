import { StyleSheet, View } from 'react-native';
import { Question } from '@/assets/icons/Question';
import { Button } from '@/components/kit/Button/Button';
import { Divider } from '@/components/kit/Divider/Divider';
import { IconButton } from '@/components/kit/IconButton/IconButton';
import { Picture } from '@/components/kit/Picture/Picture';
import { Text } from '@/components/kit/Text/Text';
import { TextLink } from '@/components/kit/TextLink/TextLink';
import { cloudinaryUrl } from '@/config/buildSettings';
import { imageCatalogsRoundSize } from '@/config/imageSizes';
import type { OnboardingPackage } from '@/domain/onboarding';
import { Colors } from '@/theme/colors';
import { PackageType } from './PackageType';

interface PackageCardProps {
  catalog: OnboardingPackage;
  /** One of the packages is being put into the bag. */
  processing: boolean;
  isLastItem: boolean;
  openCatalogTypeModal: () => void;
  openCatalogDetailsModal: (packageId: string) => void;
  onSelectCatalog: (catalog: OnboardingPackage) => void;
}

/** The catalogs with which she could begin. */
export const PackageCard = ({
  catalog,
  processing,
  isLastItem,
  openCatalogTypeModal,
  openCatalogDetailsModal,
  onSelectCatalog,
}: PackageCardProps) => {
  const { id, type, title, subtitle, description, price, image, disabled = false } = catalog;
  return (
    <View style={styles.card}>
      <View style={styles.row}>
        <View style={styles.cover}>
          <View style={styles.page}>
            <Picture uri={`${cloudinaryUrl}${imageCatalogsRoundSize}${image}`} />
          </View>
        </View>
        <View style={styles.facts}>
          <View style={styles.row}>
            <PackageType type={type} />
            <IconButton
              label="Tipos de catálogos"
              testID={`pressableQuestionMark${id}TestID`}
              onPress={openCatalogTypeModal}
            >
              <Question width={20} height={20} color={Colors.GRAY_800} />
            </IconButton>
          </View>
          <Text category="t1">{`$${price}`}</Text>
        </View>
      </View>
      <Text category="h6" role="heading">
        {title}
      </Text>
      <Text category="b9">{subtitle}</Text>
      <Text category="b2">
        {`${description}. `}
        {type !== 'DIGITAL' && (
          <TextLink
            role="button"
            label="Ver detalles"
            category="b2"
            testID={`viewDetailsText${id}TestID`}
            onPress={() => openCatalogDetailsModal(id)}
          />
        )}
      </Text>
      <Button
        size="large"
        testID={`selectCatalogButton${id}TestID`}
        disabled={disabled}
        isLoading={processing}
        onPress={() => onSelectCatalog(catalog)}
      >
        Seleccionar
      </Button>
      {!isLastItem && <Divider style={styles.divider} />}
    </View>
  );
};

const COVER = 90;

const styles = StyleSheet.create({
  card: { gap: 8 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  // The whole cover fits into the circle, with the printed name at its top.
  cover: {
    width: COVER,
    height: COVER,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: COVER / 2,
    backgroundColor: Colors.GRAY_200,
  },
  page: { width: 70, height: 70 },
  facts: { flex: 1, gap: 4 },
  divider: { marginVertical: 16 },
});
