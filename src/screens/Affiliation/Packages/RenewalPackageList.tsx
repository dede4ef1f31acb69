import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { Button } from '@/components/kit/Button/Button';
import { Divider } from '@/components/kit/Divider/Divider';
import { Text } from '@/components/kit/Text/Text';
import { useLonePurchase } from '@/components/PaymentOptions/useLonePurchase';
import { getPeriod, type RenewalPackage } from '@/domain/onboarding';
import { fetchRenewCatalogs } from '@/state/catalogOnboarding/catalogOnboardingOperations';
import {
  selectOnboardingCatalogsStatusLoading,
  selectOnboardingRenewBenefits,
  selectRenewCatalogPackagesState,
} from '@/state/catalogOnboarding/catalogOnboardingSelectors';
import { setRenewCatalogPackageSelected } from '@/state/catalogOnboarding/catalogOnboardingSlice';
import type { AppDispatch } from '@/state/store';
import { Colors } from '@/theme/colors';
import { panel } from '@/theme/surfaces';
import { formatPrice } from '@/utils/formatting';
import { type PackageListProps, PackagePage } from './PackagePage';

/** For how long she stays a member, and what she has of it. */
export const RenewalPackageList = ({ onChoose, onGoBack }: PackageListProps) => {
  const dispatch = useDispatch<AppDispatch>();
  const isLoading = useSelector(selectOnboardingCatalogsStatusLoading);
  const packages = useSelector(selectRenewCatalogPackagesState);
  const benefits = useSelector(selectOnboardingRenewBenefits);
  const { isBusy, proceed } = useLonePurchase(onChoose);

  const select = (chosen: RenewalPackage) => {
    dispatch(setRenewCatalogPackageSelected(chosen));
    void proceed({ skus: [chosen.product_sku] });
  };

  return (
    <PackagePage
      title="Selecciona uno de los paquetes para renovar tu vigencia"
      above={benefits.length > 0 && <Benefits benefits={benefits} />}
      isLoading={isLoading}
      isEmpty={packages.length === 0}
      isBusy={isBusy}
      load={() => void dispatch(fetchRenewCatalogs())}
      onGoBack={onGoBack}
    >
      {packages.map((one) => (
        <RenewalPackageRow
          key={one.product_sku}
          catalogsPackage={one}
          isBusy={isBusy}
          onSelectCatalog={select}
        />
      ))}
    </PackagePage>
  );
};

const Benefits = ({ benefits }: { benefits: string[] }) => (
  <View style={styles.benefits}>
    <Text category="h6" role="heading">
      Estos son los beneficios por renovar tu vigencia
    </Text>
    {benefits.map((benefit) => (
      <Benefit key={benefit} benefit={benefit} />
    ))}
  </View>
);

/** "Heading=detail" */
const Benefit = ({ benefit }: { benefit: string }) => {
  const [heading, detail] = benefit.split('=');
  return (
    <View>
      <Text category="b1">{`• ${heading}`}</Text>
      {detail && (
        <Text category="b12" style={[styles.detail, styles.below]}>
          {detail}
        </Text>
      )}
    </View>
  );
};

interface RenewalPackageRowProps {
  catalogsPackage: RenewalPackage;
  isBusy: boolean;
  onSelectCatalog: (chosen: RenewalPackage) => void;
}

const RenewalPackageRow = ({
  catalogsPackage,
  isBusy,
  onSelectCatalog,
}: RenewalPackageRowProps) => {
  const period = getPeriod(catalogsPackage);
  const { description } = catalogsPackage;
  return (
    <View style={styles.row}>
      <View style={styles.head}>
        <Text category="h6" role="heading" style={styles.title}>
          {catalogsPackage.title}
        </Text>
        <Text category="t2">{formatPrice(catalogsPackage.price)}</Text>
      </View>
      {period && <Text category="b9">{period}</Text>}
      {description && <Text category="b12" style={styles.detail}>{`* ${description}`}</Text>}
      <Button
        size="large"
        isLoading={isBusy}
        testID={`selectPackageCatalogButton${catalogsPackage.product_sku}TestID`}
        onPress={() => onSelectCatalog(catalogsPackage)}
      >
        Seleccionar
      </Button>
      <Divider style={styles.divider} />
    </View>
  );
};

const styles = StyleSheet.create({
  benefits: { ...panel, gap: 8 },
  detail: { color: Colors.GRAY_800 },
  // Under the heading's first letter.
  below: { marginLeft: 11 },
  row: { gap: 8 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  title: { flex: 1 },
  divider: { marginTop: 16 },
});
