import { Pressable, StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { ActivityIndicator } from '@/components/kit/ActivityIndicator/ActivityIndicator';
import { Divider } from '@/components/kit/Divider/Divider';
import { LinkButton } from '@/components/kit/LinkButton/LinkButton';
import { Failure } from '@/components/kit/Message/Failure';
import { Text } from '@/components/kit/Text/Text';
import type { SelectedFilter } from '@/domain/search';
import { searchAsTyped } from '@/state/search/quickSearchOperations';
import { selectSearchState } from '@/state/search/searchSelectors';
import type { AppDispatch } from '@/state/store';
import { Colors } from '@/theme/colors';
import { TOUCH_TARGET } from '@/theme/controlSizes';
import { Status } from '@/utils/status';
import { ProductRow } from './ProductRow';

interface QuickResultsProps {
  onSelectSuggestion: (suggestion: SelectedFilter) => void;
  onSelectAll: () => void;
  onSelectProduct: (urlKey: string) => void;
}

/** The best matches for what is typed, between the ways to more of them. */
export const QuickResults = ({
  onSelectSuggestion,
  onSelectAll,
  onSelectProduct,
}: QuickResultsProps) => {
  const dispatch = useDispatch<AppDispatch>();
  const { productsSearch, productsSearchStatus, quickQuery } = useSelector(selectSearchState);
  const { results, total, suggestions } = productsSearch;
  if (productsSearchStatus === Status.LOADING) {
    return (
      <View style={styles.waiting}>
        <ActivityIndicator />
      </View>
    );
  }
  // What is left in store was found for another text.
  if (productsSearchStatus === Status.FAILED) {
    return (
      <Failure title="No pudimos buscar" onRetry={() => dispatch(searchAsTyped(quickQuery))} />
    );
  }
  if (results.length === 0) {
    return (
      productsSearchStatus === Status.SUCCESS && (
        <Text category="b3" style={styles.nothing}>
          No hay resultados para "{quickQuery}"
        </Text>
      )
    );
  }
  const hasMore = results.length > 1;
  return (
    <View>
      {hasMore &&
        suggestions.map((suggestion) => (
          <Pressable
            key={`${suggestion.filterName} ${suggestion.key}`}
            role="link"
            style={({ pressed }) => [styles.suggestion, pressed && styles.pressed]}
            onPress={() => onSelectSuggestion(suggestion)}
          >
            <Text category="b3">
              ... en <Text category="b4">{suggestion.key}</Text>
            </Text>
          </Pressable>
        ))}
      {hasMore && suggestions.length > 0 && <Divider />}
      <View style={styles.title}>
        <Text category="b4" role="heading">
          Productos principales
        </Text>
        {hasMore && <LinkButton label={`Ver todo (${total || ''})`} onPress={onSelectAll} />}
      </View>
      {results.map(({ _id, _source }) => (
        <ProductRow key={_id} product={_source} onPressRow={onSelectProduct} />
      ))}
    </View>
  );
};

const styles = StyleSheet.create({
  waiting: { alignItems: 'center', paddingTop: 80 },
  nothing: { padding: 16, textAlign: 'center' },
  suggestion: { minHeight: TOUCH_TARGET, justifyContent: 'center', paddingHorizontal: 16 },
  pressed: { backgroundColor: Colors.GRAY_250 },
  title: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 52,
    paddingHorizontal: 16,
  },
});
