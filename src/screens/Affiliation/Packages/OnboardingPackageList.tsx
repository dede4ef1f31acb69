import { useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useLonePurchase } from '@/components/PaymentOptions/useLonePurchase';
import { getPackageSkus, type OnboardingPackage } from '@/domain/onboarding';
import { fetchCatalogs } from '@/state/catalogOnboarding/catalogOnboardingOperations';
import { selectCatalogState } from '@/state/catalogOnboarding/catalogOnboardingSelectors';
import { setSelectedCatalog } from '@/state/catalogOnboarding/catalogOnboardingSlice';
import { selectIsLoggedUser } from '@/state/login/loginSelectors';
import type { AppDispatch } from '@/state/store';
import { Status } from '@/utils/status';
import { CatalogTypeSheet } from './CatalogTypeInfo';
import { PackageCard } from './PackageCard';
import { PackageDetailsSheet } from './PackageDetails';
import { type PackageListProps, PackagePage } from './PackagePage';

/** Still in the backend's list, and offered no more. */
const RETIRED_PACKAGE = '1114645';

/** With which catalogs she begins. They can be bought once she is signed in. */
export const OnboardingPackageList = ({ onChoose, onGoBack }: PackageListProps) => {
  const dispatch = useDispatch<AppDispatch>();
  const { status, catalogs } = useSelector(selectCatalogState);
  const isSignedIn = useSelector(selectIsLoggedUser);
  const { isBusy, proceed } = useLonePurchase(onChoose);
  const [areTypesOpen, setTypesOpen] = useState(false);
  const [detailsId, setDetailsId] = useState<string>();
  const offered = catalogs.filter(({ id }) => id !== RETIRED_PACKAGE);

  const select = (catalog: OnboardingPackage) => {
    setDetailsId(undefined);
    dispatch(setSelectedCatalog(catalog));
    void proceed({ skus: getPackageSkus(catalog) });
  };

  return (
    <PackagePage
      title="Selecciona uno de los paquetes de catálogos con los que iniciarás tu negocio"
      isLoading={status === Status.IDLE || status === Status.LOADING || !isSignedIn}
      isEmpty={offered.length === 0}
      isBusy={isBusy}
      load={() => void dispatch(fetchCatalogs())}
      onGoBack={onGoBack}
    >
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
      <CatalogTypeSheet isVisible={areTypesOpen} handleClose={() => setTypesOpen(false)} />
      <PackageDetailsSheet
        catalog={offered.find(({ id }) => id === detailsId)}
        handleClose={() => setDetailsId(undefined)}
        onSelectCatalog={select}
      />
    </PackagePage>
  );
};
