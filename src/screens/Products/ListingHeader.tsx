import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { selectSearchExtras, selectSearchState } from '@/state/search/searchSelectors';
import { Status } from '@/state/status';
import { Colors } from '@/theme/colors';
import { CatalogsSelector } from './CatalogsSelector';
import { LandingBlocks } from './LandingBlocks';
import { ListingBanner } from './ListingBanner';
import { OutletMenu } from './OutletMenu';
import { ResultsHeader } from './ResultsHeader';

interface ListingHeaderProps {
  onSelectItem: (urlKey: string) => void;
  onPressFilter: () => void;
}

/** All that stands above the products and scrolls with them. */
export const ListingHeader = ({ onSelectItem, onPressFilter }: ListingHeaderProps) => {
  const { showOutletMenu, showVelmoraDaysBanner, status, landingProduct, landingProductStatus } =
    useSelector(selectSearchState);
  const { productQty, selectedFilters } = useSelector(selectSearchExtras);
  // Without products, the filters are still there to be taken back.
  const hasResults = productQty > 0 || selectedFilters.length > 0;
  const isResultsHeader = status === Status.LOADING || (status !== Status.FAILED && hasResults);
  const isCampaignNamed = landingProductStatus === Status.LOADING || landingProduct?.block_banner;
  const isCatalogChoice = status !== Status.IDLE || !landingProduct || landingProduct.search_link;
  return (
    <View style={styles.header}>
      {showOutletMenu && <OutletMenu />}
      {!showOutletMenu && !showVelmoraDaysBanner && isCatalogChoice && <CatalogsSelector />}
      {showVelmoraDaysBanner && !isCampaignNamed && (
        <ListingBanner title="Velmora Days" color={Colors.BRAND_PINK_500} />
      )}
      <LandingBlocks onSelectItem={onSelectItem} />
      {isResultsHeader && (
        <ResultsHeader onPressFilter={onPressFilter} onProductPageFound={onSelectItem} />
      )}
    </View>
  );
};

const styles = StyleSheet.create({ header: { paddingBottom: 4 } });
