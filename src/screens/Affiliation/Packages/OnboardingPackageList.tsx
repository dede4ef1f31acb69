import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { Button } from '@/components/kit/Button/Button';
import { Message } from '@/components/kit/Message/Message';
import { Screen } from '@/components/kit/Screen/Screen';
import { Text } from '@/components/kit/Text/Text';
import { useLonePurchase } from '@/components/PaymentOptions/useLonePurchase';
import { getPackageSkus, type OnboardingPackage } from '@/domain/onboarding';
import { fetchCatalogs } from '@/state/catalogOnboarding/catalogOnboardingOperations';
import { selectCatalogState } from '@/state/catalogOnboarding/catalogOnboardingSelectors';
import { setSelectedCatalog } from '@/state/catalogOnboarding/catalogOnboardingSlice';
import { selectIsLoggedUser } from '@/state/login/loginSelectors';
import type { AppDispatch } from '@/state/store';
import { Status } from '@/utils/status';
import { PackagesSkeleton } from './CatalogSkeleton';
import { CatalogTypeSheet } from './CatalogTypeInfo';
import { PackageCard } from './PackageCard';
import { PackageDetailsSheet } from './PackageDetails';

/** Still in the backend's list, and offered no more. */
const RETIRED_PACKAGE = '1114645';

export interface PackageListProps {
  /** The package is in her bag, and nothing else. */
  onChoose: () => void;
  onGoBack: () => void;
}

/** With which catalogs she begins. They can be bought once she is signed in. */
export const OnboardingPackageList = ({ onChoose, onGoBack }: PackageListProps) => {
  const dispatch = useDispatch<AppDispatch>();
  const { status, catalogs } = useSelector(selectCatalogState);
  const isSignedIn = useSelector(selectIsLoggedUser);
  const { isBusy, proceed } = useLonePurchase(onChoose);
  const [areTypesOpen, setTypesOpen] = useState(false);
  const [detailsId, setDetailsId] = useState<string>();
  const offered = catalogs.filter(({ id }) => id !== RETIRED_PACKAGE);

  useEffect(() => {
    void dispatch(fetchCatalogs());
  }, [dispatch]);

  const select = (catalog: OnboardingPackage) => {
    setDetailsId(undefined);
    dispatch(setSelectedCatalog(catalog));
    void proceed({ name: 'tu paquete', skus: getPackageSkus(catalog) });
  };

  if ([Status.IDLE, Status.LOADING].some((one) => one === status) || !isSignedIn) {
    return <PackagesSkeleton />;
  }
  return (
    <Screen
      testID="catalogsView"
      contentStyle={styles.page}
      footer={
        <Button
          appearance="filled-inv"
          size="large"
          testID="selectCatalogBackButtonTestID"
          disabled={isBusy}
          onPress={onGoBack}
        >
          Volver
        </Button>
      }
    >
      <Text category="t2" role="heading">
        Selecciona uno de los paquetes de catálogos con los que iniciarás tu negocio
      </Text>
      {offered.map((catalog, index) => (
        <PackageCard
          key={catalog.id}
          catalog={catalog}
          processing={isBusy}
          isLastItem={index === offered.length - 1}
          openCatalogTypeModal={() => setTypesOpen(true)}
          openCatalogDetailsModal={setDetailsId}
          onSelectCatalog={select}
        />
      ))}
      {offered.length === 0 && (
        <Message
          title="No hay catálogos disponibles"
          action="Intentar de nuevo"
          onPress={() => void dispatch(fetchCatalogs())}
        />
      )}
      <CatalogTypeSheet isVisible={areTypesOpen} handleClose={() => setTypesOpen(false)} />
      <PackageDetailsSheet
        catalog={offered.find(({ id }) => id === detailsId)}
        handleClose={() => setDetailsId(undefined)}
        onSelectCatalog={select}
      />
    </Screen>
  );
};

const styles = StyleSheet.create({ page: { gap: 16 } });
