import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { PreferredStoreButton } from '@/components/PreferredStoreButton/PreferredStoreButton';
import { StoreSelect } from '@/components/StoreSelect/StoreSelect';
import { showListingInStore } from '@/state/search/listingOperations';
import { selectSearchState } from '@/state/search/searchSelectors';
import type { AppDispatch } from '@/state/store';
import { Colors } from '@/theme/colors';
import { Status } from '@/utils/status';
import { CatalogsSelector } from './CatalogsSelector';
import { LandingBlocks } from './LandingBlocks';
import { ListingBanner } from './ListingBanner';
import { OutletMenu } from './OutletMenu';
import { ResultsHeader } from './ResultsHeader';

interface ListingHeaderProps {
  hasResults: boolean;
  onSelectItem: (urlKey: string) => void;
}

/** All that stands above the products and slides away with them. */
export const ListingHeader = ({ hasResults, onSelectItem }: ListingHeaderProps) => {
  const dispatch = useDispatch<AppDispatch>();
  const search = useSelector(selectSearchState);
  const { showOutletMenu, showVelmoraDaysBanner, status, landingProduct } = search;
  const isCampaignNamed =
    search.landingProductStatus === Status.LOADING || landingProduct?.block_banner;
  const isCatalogChoice =
    !showOutletMenu &&
    !showVelmoraDaysBanner &&
    (status !== Status.IDLE ||
      search.landingProductStatus !== Status.SUCCESS ||
      landingProduct?.search_link);
  const catalogs = isCatalogChoice && <CatalogsSelector />;
  return (
    <>
      <View style={styles.wide}>
        <StoreSelect
          showsSelectAutomatically
          customComponent={<PreferredStoreButton />}
          onSelect={() => dispatch(showListingInStore())}
        />
      </View>
      {showOutletMenu && <OutletMenu />}
      {showVelmoraDaysBanner && !isCampaignNamed && (
        <ListingBanner title="Velmora Days" color={Colors.BRAND_PINK_500} />
      )}
      <LandingBlocks onSelectItem={onSelectItem} />
      {hasResults ? (
        <ResultsHeader catalogs={catalogs} onProductPageFound={onSelectItem} />
      ) : (
        catalogs
      )}
    </>
  );
};

const styles = StyleSheet.create({ wide: { marginHorizontal: -16 } });
