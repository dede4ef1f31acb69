import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { Menu } from '@/assets/icons/Menu';
import { ScanIcon } from '@/assets/icons/ScanIcon';
import { Search } from '@/assets/icons/Search';
import { User } from '@/assets/icons/User';
import { BagButton } from '@/components/BagButton/BagButton';
import { Text } from '@/components/kit/Text/Text';
import { openInShop, openScanner } from '@/routes/places';
import { Routes } from '@/routes/routes';
import { selectIsLoggedUser } from '@/state/login/loginSelectors';
import { Colors } from '@/theme/colors';

export interface SearchHeaderProps {
  navigation: { navigate(flow: 'Profile' | 'Login'): void };
  /** What the customer looked for. */
  searchTerm?: string;
  height?: number;
}

/** The bar that leads everywhere: menu, search, barcode scanner, bag and profile. */
export const SearchHeader = ({ navigation, searchTerm, height = 28 }: SearchHeaderProps) => {
  const isLogged = useSelector(selectIsLoggedUser);

  return (
    <View style={[styles.bar, { height }]} testID="searchProductContainer">
      <Cell
        label="Menú"
        hint="Presiona 2 veces para ver las opciones"
        testID="btnShowMenu"
        onPress={() => openInShop('Home', 'Menu')}
      >
        <Menu width={18} height={18} color={Colors.TEXT_BLACK_500} />
      </Cell>
      <Pressable
        role="button"
        aria-label={searchTerm ? `Buscar, ${searchTerm}` : undefined}
        testID="searchButton"
        style={({ pressed }) => [styles.field, pressed && styles.pressed]}
        onPress={() => openInShop('Home', 'Search')}
      >
        <Search width={18} height={18} color={Colors.GRAY_700} />
        <Text
          category="b12"
          numberOfLines={1}
          style={[styles.text, !searchTerm && styles.invitation]}
        >
          {searchTerm || 'Buscar producto por ID o nombre'}
        </Text>
      </Pressable>
      <Cell
        label="Escanear producto"
        hint="Escanea el código de barras de un producto"
        testID="button-barcode-testID"
        onPress={openScanner}
      >
        <ScanIcon width={24} height={24} color={Colors.GRAY_800} />
      </Cell>
      <View style={styles.cell}>
        <BagButton />
      </View>
      <Cell
        label="Perfil"
        hint="Presiona 2 veces para ingresar a tu perfil"
        onPress={() => navigation.navigate(isLogged ? Routes.Profile : Routes.Login)}
      >
        <User width={20} height={20} color={Colors.TEXT_BLACK_500} />
      </Cell>
    </View>
  );
};

interface CellProps {
  label: string;
  hint: string;
  testID?: string;
  onPress: () => void;
  children: ReactNode;
}

const Cell = ({ label, hint, testID, onPress, children }: CellProps) => (
  <Pressable
    role="button"
    aria-label={label}
    accessibilityHint={hint}
    testID={testID}
    // Not to the sides, where the neighbours are.
    hitSlop={{ top: 20, bottom: 20 }}
    style={({ pressed }) => [styles.cell, pressed && styles.pressed]}
    onPress={onPress}
  >
    {children}
  </Pressable>
);

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', backgroundColor: Colors.WHITE },
  cell: {
    flex: 0.15,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderLeftWidth: 0,
    borderColor: Colors.GRAY_400,
  },
  field: {
    flex: 0.8,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 5,
    paddingLeft: 5,
    paddingRight: 2,
    borderWidth: 1,
    borderLeftWidth: 0,
    borderColor: Colors.GRAY_400,
  },
  text: { flex: 1, minWidth: 0 },
  // Small enough for all its words.
  invitation: { fontSize: 13, color: Colors.GRAY_800 },
  pressed: { backgroundColor: Colors.GRAY_200 },
});
