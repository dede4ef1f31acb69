import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { ArrowDown } from '@/assets/icons/ArrowDown';
import { Filter } from '@/assets/icons/Filter';
import { Text } from '@/components/kit/Text/Text';
import { Touchable } from '@/components/kit/Touchable/Touchable';
import { sortListing } from '@/state/search/listingOperations';
import { selectSearchExtras } from '@/state/search/searchSelectors';
import type { AppDispatch } from '@/state/store';
import { Colors } from '@/theme/colors';
import { TOUCH_TARGET } from '@/theme/controlSizes';
import { SortModal } from './SortModal';

/** In which order the listing is, and by how many filters. */
export const SortFilterBar = ({ onPressFilter }: { onPressFilter: () => void }) => {
  const dispatch = useDispatch<AppDispatch>();
  const { sortOption, selectedFilters } = useSelector(selectSearchExtras);
  const [isOpen, setOpen] = useState(false);
  const [pending, setPending] = useState(sortOption);
  const count = selectedFilters.length;
  const close = () => setOpen(false);

  return (
    <View style={styles.bar}>
      <Touchable
        role="button"
        aria-label={`Ordenar por: ${sortOption.label}`}
        style={[styles.control, styles.order]}
        onPress={() => {
          setPending(sortOption);
          setOpen(true);
        }}
      >
        <Text category="b2">Ordenar por: </Text>
        <View style={styles.chosen}>
          <Text category="b2" style={styles.choice}>
            {sortOption.label}
          </Text>
          <ArrowDown width={12} height={12} color={Colors.BRAND_BLUE_500} />
        </View>
      </Touchable>
      <Touchable role="button" style={styles.control} onPress={onPressFilter}>
        <Filter width={18} height={18} color={Colors.BRAND_BLUE_500} />
        <Text category="b2" style={styles.choice}>
          {count > 0 ? `Filtrar(${count})` : 'Filtrar'}
        </Text>
      </Touchable>
      <SortModal
        isVisible={isOpen}
        handleClose={close}
        selectedOption={pending}
        onSelectSortOption={setPending}
        onSubmit={() => {
          close();
          dispatch(sortListing(pending));
        }}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    gap: 8,
    paddingHorizontal: 16,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.GRAY_400,
  },
  control: { flexDirection: 'row', alignItems: 'center', gap: 4, minHeight: TOUCH_TARGET },
  // On small phones a long choice takes a line of its own, and leaves the filters their room.
  order: { flexShrink: 1, flexWrap: 'wrap', alignContent: 'center', rowGap: 0 },
  chosen: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  choice: { color: Colors.BRAND_BLUE_500 },
});
