import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { ChevronRight } from '@/assets/icons/ChevronRight';
import { ScanIcon } from '@/assets/icons/ScanIcon';
import { Picture } from '@/components/kit/Picture/Picture';
import { Screen } from '@/components/kit/Screen/Screen';
import { Text } from '@/components/kit/Text/Text';
import { Touchable } from '@/components/kit/Touchable/Touchable';
import { getOptimizedMediaUrl } from '@/domain/media';
import { getSearchedText } from '@/domain/suggestions';
import { openScanner } from '@/routes/places';
import type { HomeRoutes, TabScreenProps } from '@/routes/routeParams';
import { Routes } from '@/routes/routes';
import { openListing } from '@/state/search/openListing';
import {
  leaveQuickSearch,
  rereadQuickSearch,
  searchAsTyped,
} from '@/state/search/quickSearchOperations';
import { selectSearchBanner, selectSearchState } from '@/state/search/searchSelectors';
import { productsSearchClear } from '@/state/search/searchSlice';
import type { AppDispatch } from '@/state/store';
import { Colors } from '@/theme/colors';
import { useFreshData } from '@/utils/useFreshData';
import { QuickResults } from './QuickResults';
import { SearchField } from './SearchField';
import { useTypedText } from './useTypedText';

/** Finds a product after a few letters, and leads to all that the text finds. */
export const SearchScreen = ({ navigation }: TabScreenProps<HomeRoutes, 'Search'>) => {
  const dispatch = useDispatch<AppDispatch>();
  const { results } = useSelector(selectSearchState).productsSearch;
  const banner = useSelector(selectSearchBanner)?.content?.block_search;
  const [text, type] = useTypedText(navigation, {
    onPause: (typed) => dispatch(searchAsTyped(getSearchedText(typed))),
    onLeave: () => dispatch(leaveQuickSearch()),
  });

  useFreshData(() => dispatch(rereadQuickSearch()));

  const openProduct = (urlKey: string, singleResult?: boolean) =>
    navigation.navigate(Routes.Product, { urlKey, singleResult });
  // Blanks alone look for nothing.
  const query = getSearchedText(text.trim());
  const listAll = () => openListing({ query }, openProduct);

  return (
    <Screen
      header={
        <SearchField
          text={text}
          onChange={type}
          onClear={() => {
            type('');
            dispatch(productsSearchClear());
          }}
          onSubmit={listAll}
          onClose={navigation.goBack}
        />
      }
      contentStyle={styles.content}
    >
      <Touchable role="button" style={styles.scanner} onPress={openScanner}>
        <ScanIcon width={24} height={24} color={Colors.TEXT_BLACK_500} />
        <View style={styles.texts}>
          <Text category="b4">Escanear producto</Text>
          <Text category="b15" style={styles.hint}>
            Escanea el código de barras de un producto
          </Text>
        </View>
        <ChevronRight width={20} height={20} color={Colors.GRAY_700} />
      </Touchable>
      {banner?.mobile_image && results.length === 0 && (
        <Touchable
          role="link"
          aria-label="Promoción"
          disabled={!banner.link}
          style={styles.banner}
          onPress={() => openListing({ link: banner.link })}
        >
          <Picture uri={getOptimizedMediaUrl(banner.mobile_image)} />
        </Touchable>
      )}
      <QuickResults
        onSelectSuggestion={(suggestion) => openListing({ query, filters: [suggestion] })}
        onSelectAll={listAll}
        onSelectProduct={(urlKey) => openProduct(urlKey, results.length === 1)}
      />
    </Screen>
  );
};

const styles = StyleSheet.create({
  content: { paddingHorizontal: 0, paddingTop: 0 },
  scanner: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderBottomWidth: 1,
    borderBottomColor: Colors.GRAY_300,
  },
  texts: { flex: 1 },
  hint: { color: Colors.GRAY_800 },
  banner: { height: 100 },
});
