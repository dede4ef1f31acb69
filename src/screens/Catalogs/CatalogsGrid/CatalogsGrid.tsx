import { type ReactElement, type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CustomFlatList } from '@/components/kit/CustomFlatList/CustomFlatList';
import { SearchBar } from '@/components/kit/SearchBar/SearchBar';
import { Text } from '@/components/kit/Text/Text';
import { isTablet } from '@/platform/deviceInfo';

interface CatalogsGridProps<Catalog> {
  catalogs: Catalog[];
  getKey: (catalog: Catalog) => string;
  getName: (catalog: Catalog) => string;
  renderCover: (catalog: Catalog, index: number) => ReactElement;
  /** What the covers show beside their catalogs. */
  extraData?: unknown;
  /** Above the search field. */
  header?: ReactNode;
  /** In place of the covers while there are none to search. */
  placeholder?: ReactElement;
}

const columns = isTablet() ? 4 : 2;

/** The covers of catalogs, which can be searched by name. */
export const CatalogsGrid = <Catalog,>({
  catalogs,
  getKey,
  getName,
  renderCover,
  extraData,
  header,
  placeholder,
}: CatalogsGridProps<Catalog>) => {
  const [search, setSearch] = useState('');
  const isWanted = (catalog: Catalog) =>
    getName(catalog).toLowerCase().includes(search.toLowerCase());

  return (
    <CustomFlatList
      data={search.trim() ? catalogs.filter(isWanted) : catalogs}
      extraData={extraData}
      numColumns={columns}
      keyExtractor={getKey}
      contentContainerStyle={styles.list}
      ListHeaderComponent={
        <View style={styles.header}>
          {header}
          <SearchBar
            placeholder="Buscar catálogo por nombre"
            maxLength={30}
            hideSearchButton
            showCleanButton
            handleOnChange={setSearch}
          />
        </View>
      }
      ListEmptyComponent={
        placeholder ?? (
          <Text category="b2" style={styles.empty} testID="no-results-catalogs-testID">
            No existen catálogos que coincidan con tu búsqueda
          </Text>
        )
      }
      renderItem={({ item, index }) => <View style={styles.place}>{renderCover(item, index)}</View>}
    />
  );
};

const styles = StyleSheet.create({
  // The covers have half of the space between them around them. The last ones can be scrolled clear
  // of the button that floats over the app.
  list: { flexGrow: 1, padding: 10, paddingBottom: 88 },
  header: { gap: 16, margin: 6 },
  empty: { marginTop: 32, textAlign: 'center' },
  // Lower on small phones, where more of a cover would be cut off.
  place: {
    flex: 1,
    maxWidth: `${100 / columns}%`,
    aspectRatio: 0.63,
    maxHeight: 282,
    padding: 6,
  },
});
