import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { StoreLocation } from '@/assets/icons/StoreLocation';
import { GridItemsList } from '@/components/GridItemsList/GridItemsList';
import { CustomScrollView } from '@/components/kit/CustomScrollView/CustomScrollView';
import { Screen } from '@/components/kit/Screen/Screen';
import { Text } from '@/components/kit/Text/Text';
import { SearchHeader } from '@/components/SearchHeader/SearchHeader';
import { StoreSelect } from '@/components/StoreSelect/StoreSelect';
import { openScanner } from '@/routes/places';
import type { StoreRoutes, TabScreenProps } from '@/routes/routeParams';
import { Routes } from '@/routes/routes';
import { Colors } from '@/theme/colors';
import { logAnalyticsEvent } from '@/utils/analytics';
import { FLOATING_HEIGHT } from '@/utils/floatingRoom';
import { type StoreOptionKey, storeOptions } from './storeOptions';

/** The store that she is going to visit, and all that helps her there. */
export const StoreScreen = ({ navigation }: TabScreenProps<StoreRoutes, 'Store'>) => {
  const open: Record<StoreOptionKey, () => void> = {
    storeLocation: () => navigation.navigate(Routes.ProductLocations),
    productScan: openScanner,
    storeTimeAndAddress: () => navigation.navigate(Routes.StoresInfo),
    shoppingList: () => navigation.navigate(Routes.ShoppingList),
    askRejectedFromStore: () => {
      void logAnalyticsEvent('rejected_in_store_button');
      navigation.navigate(Routes.RejectedInStore);
    },
  };

  return (
    <Screen scrolls={false} header={<SearchHeader navigation={navigation} height={48} />}>
      <CustomScrollView
        testID="stores-view"
        style={styles.page}
        contentContainerStyle={styles.content}
      >
        <LinearGradient
          colors={[Colors.BRAND_BLUE_500, Colors.BRAND_PINK_500]}
          start={{ x: 0, y: 0 }}
          end={{ x: 1, y: 1 }}
          style={styles.band}
        >
          <Text category="t1" role="heading" style={styles.white}>
            Visita a tienda
          </Text>
          <View style={styles.visit}>
            <View style={styles.store}>
              <Text category="b10" style={styles.white}>
                ¿Qué tienda vas a visitar?
              </Text>
              <StoreSelect />
            </View>
            <View aria-hidden>
              <StoreLocation />
            </View>
          </View>
        </LinearGradient>
        <View style={styles.edge} />
        <GridItemsList options={storeOptions} actions={open} />
      </CustomScrollView>
    </Screen>
  );
};

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.GRAY_100 },
  content: { paddingBottom: FLOATING_HEIGHT },
  band: { gap: 12, paddingTop: 20, paddingBottom: 40, paddingHorizontal: 16 },
  white: { color: Colors.WHITE },
  visit: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  store: { flex: 1, gap: 8 },
  // The grid begins over the band.
  edge: {
    height: 20,
    marginTop: -20,
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
    backgroundColor: Colors.GRAY_100,
  },
});
