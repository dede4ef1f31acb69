import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { BottomSheetModal } from '@/components/BottomSheetModal/BottomSheetModal';
import { CartModalContent } from '@/components/CartModalContent/CartModalContent';
import { CatalogShareModal } from '@/components/CatalogShareModal/CatalogShareModal';
import { CustomFlatList } from '@/components/CustomFlatList/CustomFlatList';
import { SearchBar } from '@/components/SearchBar/SearchBar';
import { Text } from '@/components/Text/Text';
import type { CatalogRecord } from '@/domain/catalogs';
import { isTablet } from '@/platform/deviceInfo';
import { selectUserIsSocia } from '@/state/user/userSelectors';
import { useSheet } from '@/utils/useSheet';
import { CatalogTile } from './CatalogTile';
import { InfoIcons } from './InfoIcons';

interface CatalogsListProps {
  catalogs: CatalogRecord[];
  onOpen: (catalog: CatalogRecord, isCustom: boolean) => void;
  /** Explains the signs on the covers. */
  showInfoIcons?: boolean;
  /** The catalogs that she puts her prices into. */
  isCustom?: boolean;
  /** Above everything else: her subscription. */
  children?: ReactNode;
}

const columns = isTablet() ? 4 : 2;

/** The covers of catalogs, which can be searched by name. */
export const CatalogsList = ({
  catalogs,
  onOpen,
  showInfoIcons = false,
  isCustom = false,
  children,
}: CatalogsListProps) => {
  const isMember = useSelector(selectUserIsSocia);
  const [search, setSearch] = useState('');
  const [shared, setShared] = useState<CatalogRecord>();
  const shareSheet = useSheet();
  const bagSheet = useSheet();

  const isWanted = ({ name }: CatalogRecord) => name.toLowerCase().includes(search.toLowerCase());
  const found = search.trim() ? catalogs.filter(isWanted) : catalogs;

  return (
    <>
      <CustomFlatList
        data={found}
        numColumns={columns}
        keyExtractor={({ id, product_id }) => String(id ?? product_id)}
        contentContainerStyle={styles.list}
        ListHeaderComponent={
          <View style={styles.header}>
            {children}
            {isMember && !isCustom && (
              <Text category="b9">
                Consulta, descarga o comparte la versión completa de tus catálogos favoritos sin
                precio de manera ilimitada
              </Text>
            )}
            {showInfoIcons && <InfoIcons />}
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
          <Text category="b2" style={styles.empty} testID="no-results-catalogs-testID">
            No existen catálogos que coincidan con tu búsqueda
          </Text>
        }
        renderItem={({ item, index }) => (
          <CatalogTile
            catalog={item}
            index={index}
            columns={columns}
            isCustom={isCustom}
            canTakeOut={isMember}
            onPress={() => onOpen(item, isCustom || item.free === true)}
            onPressShare={() => {
              setShared(item);
              shareSheet.open();
            }}
            onAdded={bagSheet.open}
          />
        )}
      />
      {shared && (
        <CatalogShareModal
          key={shared.product_id}
          catalog={shared}
          showShareModal={shareSheet.isOpen}
          toggleShareModalVisible={shareSheet.close}
        />
      )}
      <BottomSheetModal isVisible={bagSheet.isOpen} handleClose={bagSheet.close}>
        <CartModalContent onClose={bagSheet.close} />
      </BottomSheetModal>
    </>
  );
};

const styles = StyleSheet.create({
  // The covers have half of the space between them around them. The last ones can be scrolled clear
  // of the button that floats over the app.
  list: { padding: 10, paddingBottom: 88 },
  header: { gap: 16, margin: 6 },
  empty: { marginTop: 32, textAlign: 'center' },
});
