/*
 * Holds the controls above the order list: a search by client name, a button that names the filter
 * in use and, exported apart, the link to the help. Nothing is kept here: onSearch hands the text
 * up, onOpenFilters asks the parent to show the choices, and the chosen filter comes back as a
 * prop.
 */
import { StyleSheet, View } from 'react-native';
import { ArrowDown } from '@/assets/icons/ArrowDown';
import { Info } from '@/assets/icons/Info';
import { SearchBar } from '@/components/kit/SearchBar/SearchBar';
import { Text } from '@/components/kit/Text/Text';
import { Touchable } from '@/components/kit/Touchable/Touchable';
import type { OrderListOptions } from '@/services/clientOrdersService';
import { Colors } from '@/theme/colors';
import { TOUCH_TARGET } from '@/theme/controlSizes';
import { orderFilters } from './orderFilters';

interface OrdersSearchBarContainerProps {
  filter: OrderListOptions['filter'];
  onSearch: (text: string) => void;
  onOpenFilters: () => void;
}

/** Finds a client's order by her name, or by what is left to buy. */
export const OrdersSearchBarContainer = ({
  filter,
  onSearch,
  onOpenFilters,
}: OrdersSearchBarContainerProps) => (
  <>
    <SearchBar
      placeholder="Buscar por nombre de cliente"
      maxLength={15}
      hideSearchButton
      showCleanButton
      onSubmitEditing={onSearch}
      handleOnChange={(text) => {
        // Typing alone starts no search, so the list isn't asked for at each letter: "Ana" is
        // handed up once it is submitted. An emptied field doesn't wait for that and lifts the
        // search at once.
        if (!text) onSearch('');
      }}
    />
    <View style={styles.line}>
      <Text category="b2">Filtrar:</Text>
      <Touchable
        role="button"
        accessibilityHint="Presiona 2 veces para elegir un filtro"
        style={styles.link}
        onPress={onOpenFilters}
      >
        <Text category="b9" style={styles.linkText}>
          {orderFilters.find(({ value }) => value === filter)?.choice}
        </Text>
        <ArrowDown width={14} height={9} color={Colors.BRAND_BLUE_500} />
      </Touchable>
    </View>
  </>
);

/** Explains the list to whoever is new to it. */
export const HowToLink = ({ onPress }: { onPress: () => void }) => (
  <Touchable role="button" style={styles.link} onPress={onPress}>
    <Info width={18} height={18} color={Colors.BRAND_BLUE_500} />
    <Text category="b2" style={styles.linkText}>
      ¿Cómo usar las órdenes de clientes?
    </Text>
  </Touchable>
);

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  link: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: TOUCH_TARGET },
  linkText: { flexShrink: 1, color: Colors.BRAND_BLUE_500 },
});
