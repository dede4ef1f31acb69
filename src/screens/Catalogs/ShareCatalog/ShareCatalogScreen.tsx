import { useState } from 'react';
import type { CatalogsRoutes, TabScreenProps } from '@/routes/routeParams';
import { leavePage } from '@/utils/useHeldPage';
import { CatalogFlow } from './CatalogFlow';
import { CatalogEarningsStep } from './steps/CatalogEarningsStep';
import { CatalogPrintedPricesStep } from './steps/CatalogPrintedPricesStep';
import { CatalogShareTypeStep, WITHOUT_PRICES } from './steps/CatalogShareTypeStep';
import { CatalogWelcomeStep } from './steps/CatalogWelcomeStep';
import { useCatalogCreation } from './useCatalogCreation';
import { useCatalogMargins } from './useCatalogMargins';

const pricedTitles = ['Tipo de catálogo', 'Tipo de ganancia', 'Página de bienvenida'];
const plainTitles = ['Tipo de catálogo', 'Ofertas', 'Página de bienvenida'];

/** A member puts her prices and a greeting into one of the shop's catalogs. */
export const ShareCatalogScreen = ({
  navigation,
  route,
}: TabScreenProps<CatalogsRoutes, 'ShareCatalog'>) => {
  const { catalog } = route.params;
  const marginsReading = useCatalogMargins();
  const [current, setCurrent] = useState(0);
  const [catalogTypeIndex, setCatalogTypeIndex] = useState(0);
  const [validityDays, setValidityDays] = useState(30);
  const { create, welcome, isNoticeShown, hideNotice } = useCatalogCreation(
    catalog.product_id ?? catalog.id ?? '',
    () => setCurrent(0),
  );
  const isPlain = catalogTypeIndex === WITHOUT_PRICES;

  const leave = () => leavePage(route.key, navigation.goBack);
  const onContinue = () => setCurrent(current + 1);
  const onGoBack = () => (current === 0 ? leave() : setCurrent(current - 1));
  const ways = { onContinue, onGoBack };

  return (
    <CatalogFlow
      current={current}
      titles={isPlain ? plainTitles : pricedTitles}
      onClose={leave}
      {...{ isNoticeShown, hideNotice }}
    >
      {current === 0 && (
        <CatalogShareTypeStep {...ways} {...{ catalogTypeIndex, setCatalogTypeIndex }} />
      )}
      {current === 1 && isPlain && <CatalogPrintedPricesStep {...ways} />}
      {current === 1 && !isPlain && (
        <CatalogEarningsStep
          {...ways}
          {...{ marginsReading, validityDays }}
          onSelectValidityDays={setValidityDays}
        />
      )}
      {current === 2 && (
        <CatalogWelcomeStep
          {...ways}
          {...welcome}
          onCreateCatalog={(values) =>
            create({ ...values, validityDays }, { catalogName: catalog.name })
          }
        />
      )}
    </CatalogFlow>
  );
};
