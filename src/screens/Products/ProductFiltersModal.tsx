import { useRef } from 'react';
import { type ScrollView, StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { BottomSheetModal } from '@/components/kit/BottomSheetModal/BottomSheetModal';
import { Button } from '@/components/kit/Button/Button';
import { CustomScrollView } from '@/components/kit/CustomScrollView/CustomScrollView';
import { Text } from '@/components/kit/Text/Text';
import { filterListing } from '@/state/search/listingOperations';
import { selectFiltersSelected, selectSearchExtras } from '@/state/search/searchSelectors';
import type { AppDispatch } from '@/state/store';
import { FacetList } from './FacetList';

interface ProductFiltersModalProps {
  showFilterModal: boolean;
  setShowFilterModal: (isShown: boolean) => void;
  onProductPageFound: (urlKey: string) => void;
}

/** The filters are ticked here; the listing follows once they are applied. */
export const ProductFiltersModal = ({
  showFilterModal,
  setShowFilterModal,
  onProductPageFound,
}: ProductFiltersModalProps) => {
  const dispatch = useDispatch<AppDispatch>();
  const pending = useSelector(selectFiltersSelected);
  const { productQty } = useSelector(selectSearchExtras);

  const page = useRef<ScrollView>(null);
  const opening = useRef<number>(undefined);
  /** The values of a facet that is opened far down would stay out of sight. */
  const showOpened = () => {
    if (opening.current === undefined) return;
    page.current?.scrollTo({ y: opening.current, animated: true });
    opening.current = undefined;
  };

  const close = () => setShowFilterModal(false);
  const apply = (filters: typeof pending) => {
    close();
    dispatch(filterListing(filters, onProductPageFound));
  };

  return (
    <BottomSheetModal
      isVisible={showFilterModal}
      handleClose={close}
      showCloseButton
      title="Filtros"
    >
      <View style={styles.content}>
        <Text category="b3" style={styles.count}>
          {productQty} Productos
        </Text>
        <CustomScrollView ref={page} style={styles.facets} onContentSizeChange={showOpened}>
          <FacetList
            onOpen={(top) => {
              opening.current = top;
            }}
          />
        </CustomScrollView>
        <View style={styles.actions}>
          <Button
            appearance="filled-inv"
            size="large"
            style={styles.action}
            onPress={() => apply([])}
          >
            Limpiar Filtros
          </Button>
          <Button size="large" style={styles.action} onPress={() => apply(pending)}>
            {labelFor(pending.length)}
          </Button>
        </View>
      </View>
    </BottomSheetModal>
  );
};

const labelFor = (count: number) =>
  count === 0 ? 'Aplicar' : `Aplicar ${count} filtro${count > 1 ? 's' : ''}`;

const styles = StyleSheet.create({
  content: { height: 540, flexShrink: 1 },
  count: { paddingHorizontal: 16, paddingBottom: 16 },
  facets: { flex: 1 },
  actions: { flexDirection: 'row', gap: 12, padding: 16 },
  action: { flex: 1, paddingHorizontal: 4 },
});
