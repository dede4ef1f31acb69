import { useSelector } from 'react-redux';
import { Button } from '@/components/kit/Button/Button';
import { Bone } from '@/components/kit/Skeleton/Skeleton';
import { remoteConfigs } from '@/config/remoteConfig';
import { openInShop } from '@/routes/places';
import { selectSearchExtras, selectSearchState } from '@/state/search/searchSelectors';
import { selectUserCustomerId } from '@/state/user/userSelectors';
import { controlSizes } from '@/theme/controlSizes';
import { Status } from '@/utils/status';

const FEATURE = 'catalogs_from_search_available';

/** Makes a catalog of what was found; only where there is enough for one. */
export const ExportButton = () => {
  const { searchTerm, status } = useSelector(selectSearchState);
  const {
    search: shown,
    productQty,
    selectedFilters,
    sortOption,
  } = useSelector(selectSearchExtras);
  const customerId = useSelector(selectUserCustomerId);
  if (!remoteConfigs.catalogsFromSearchAvailable() || !isOpenTo(customerId)) return null;
  // Most listings have enough: a button that came with them would push order and filters from under her thumb.
  if (status === Status.LOADING && productQty === 0) return <Bone height={controlSizes.large} />;
  if (productQty <= remoteConfigs.minimumSearchResultsCustomCatalog()) return null;

  const exportResults = () => {
    // Some listings are narrowed by more than she has chosen.
    const isNarrowed = shown.filters && shown.filters.filter.bool.must.length > 0;
    const search = {
      query: searchTerm,
      sort_order: sortOption.sortOrder,
      sort_by: sortOption.sortBy,
      filter: isNarrowed ? JSON.stringify(shown.filters) : undefined,
      from: 0,
    } as const;
    openInShop('Catalogs', 'SearchResultsCatalog', { search, filters: selectedFilters });
  };
  return (
    <Button
      appearance="filled-inv"
      size="large"
      testID="customCatalogsSearchID"
      onPress={exportResults}
    >
      Exportar resultados en PDF
    </Button>
  );
};

/** While some customers test the feature, it is theirs alone. */
const isOpenTo = (customerId: string) => {
  const testers = Object.entries(remoteConfigs.testUsers()).filter(([, codes]) =>
    codes?.includes(FEATURE),
  );
  return testers.length === 0 || testers.some(([id]) => id === customerId);
};
