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
  const { showOutletMenu, showVelmoraDaysBanner, status } = useSelector(selectSearchState);
  const { productQty, selectedFilters } = useSelector(selectSearchExtras);
  // Without products, the filters are still there to be taken back.
  const hasResults = status !== Status.FAILED && (productQty > 0 || selectedFilters.length > 0);
  return (
    <View style={styles.header}>
      {showOutletMenu && <OutletMenu />}
      {!showOutletMenu && !showVelmoraDaysBanner && <CatalogsSelector />}
      <LandingBlocks onSelectItem={onSelectItem} />
      {showVelmoraDaysBanner && (
        <ListingBanner title="Velmora Days" color={Colors.BRAND_PINK_500} />
      )}
      {hasResults && (
        <ResultsHeader onPressFilter={onPressFilter} onProductPageFound={onSelectItem} />
      )}
    </View>
  );
};

const styles = StyleSheet.create({ header: { paddingBottom: 4 } });
