import { useState } from 'react';
import { nameValue } from '@/domain/search';
import type { CatalogsRoutes, TabScreenProps } from '@/routes/routeParams';
import { Routes } from '@/routes/routes';
import { CatalogFlow } from '@/screens/Catalogs/ShareCatalog/CatalogFlow';
import { CatalogEarningsStep } from '@/screens/Catalogs/ShareCatalog/steps/CatalogEarningsStep';
import {
  CatalogShareTypeStep,
  WITHOUT_PRICES,
} from '@/screens/Catalogs/ShareCatalog/steps/CatalogShareTypeStep';
import {
  CatalogWelcomeStep,
  type CatalogWelcomeValues,
} from '@/screens/Catalogs/ShareCatalog/steps/CatalogWelcomeStep';
import { useCatalogCreation } from '@/screens/Catalogs/ShareCatalog/useCatalogCreation';
import { useCatalogMargins } from '@/screens/Catalogs/ShareCatalog/useCatalogMargins';
import { useExportableCatalogs } from '@/state/catalogs/useExportableCatalogs';
import { leavePage } from '@/utils/useHeldPage';
import { CATALOG_PAGES, CatalogExportTypeStep } from './CatalogExportTypeStep';

const PRODUCTS_SEARCH = 'PRODUCTS_SEARCH';

const pricedTitles = [
  'Tipo de PDF',
  'Tipo de catálogo',
  'Tipo de ganancia',
  'Página de bienvenida',
];
const plainTitles = ['Tipo de PDF', 'Tipo de catálogo', 'Página de bienvenida'];

type SearchResultsCatalogProps = TabScreenProps<CatalogsRoutes, 'SearchResultsCatalog'>;

/**
 * A member makes a catalog of what she has found. Another search begins with the first step: prices and
 * greeting were meant for somebody else.
 */
export const SearchResultsCatalogScreen = (props: SearchResultsCatalogProps) => (
  <CatalogSteps key={JSON.stringify(props.route.params.search)} {...props} />
);

const CatalogSteps = ({ navigation, route }: SearchResultsCatalogProps) => {
  const marginsReading = useCatalogMargins();
  const [current, setCurrent] = useState(0);
  const [catalogExportTypeIndex, setCatalogExportTypeIndex] = useState(0);
  const [catalogTypeIndex, setCatalogTypeIndex] = useState(0);
  const [validityDays, setValidityDays] = useState(30);

  const { search, filters } = route.params;
  const catalogs = filters.filter(({ filterName }) => filterName === 'catalogs');
  const [only] = catalogs.length === 1 ? catalogs : [];
  // It may have been chosen before the shop had said whether it can be exported.
  const [found] = useExportableCatalogs(only && !only.catalog_id ? [only] : []);
  const catalog = found ?? only;
  const takesPages = catalogExportTypeIndex === CATALOG_PAGES && catalog?.catalog_id;
  const { create, welcome, isNoticeShown, hideNotice } = useCatalogCreation(
    takesPages ? String(catalog.catalog_id) : PRODUCTS_SEARCH,
    () => setCurrent(0),
  );

  const leave = () =>
    leavePage(route.key, () => {
      navigation.popToTop();
      // The listing lies there as she left it.
      navigation.navigate(Routes.Home);
    });

  const createCatalog = (values: CatalogWelcomeValues) => {
    const contents = [search.query, ...filters.map(nameValue)].filter(Boolean).join(', ');
    const result = { catalogName: '', contents, returnScreen: Routes.Products };
    create({ ...values, validityDays }, result, search);
  };

  const isPlain = catalogTypeIndex === WITHOUT_PRICES;
  const titles = isPlain ? plainTitles : pricedTitles;
  const ways = {
    onContinue: () => setCurrent(current + 1),
    onGoBack: () => (current === 0 ? leave() : setCurrent(current - 1)),
  };

  return (
    <CatalogFlow
      {...{ current, titles, isNoticeShown, hideNotice }}
      noticeTitle="Exportando sus resultados de búsqueda en PDF."
      onClose={leave}
    >
      {current === 0 && (
        <CatalogExportTypeStep
          {...ways}
          {...{ catalogExportTypeIndex, setCatalogExportTypeIndex }}
          catalogAvailable={Boolean(catalog?.catalog_id)}
          catalogName={catalog?.key ?? ''}
        />
      )}
      {current === 1 && (
        <CatalogShareTypeStep {...ways} {...{ catalogTypeIndex, setCatalogTypeIndex }} />
      )}
      {current === 2 && !isPlain && (
        <CatalogEarningsStep
          {...ways}
          {...{ marginsReading, validityDays }}
          onSelectValidityDays={setValidityDays}
        />
      )}
      {current === titles.length - 1 && (
        <CatalogWelcomeStep {...ways} {...welcome} onCreateCatalog={createCatalog} />
      )}
    </CatalogFlow>
  );
};
