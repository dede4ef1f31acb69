import { StyleSheet } from 'react-native';
import { GridItemsList } from '@/components/GridItemsList/GridItemsList';
import { CustomScrollView } from '@/components/kit/CustomScrollView/CustomScrollView';
import { Loadable } from '@/components/kit/Loadable/Loadable';
import { Message } from '@/components/kit/Message/Message';
import { Screen } from '@/components/kit/Screen/Screen';
import type { SalesRoutes, TabScreenProps } from '@/routes/routeParams';
import { Routes } from '@/routes/routes';
import { useHasPendingOrders } from '@/screens/WebStore/useHasPendingOrders';
import { useOwnStore } from '@/screens/WebStore/useOwnStore';
import { Colors } from '@/theme/colors';
import { logAnalyticsEvent } from '@/utils/analytics';
import { FLOATING_HEIGHT } from '@/utils/floatingRoom';
import { StoreCard } from './StoreCard';
import { type StoreOptionKey, storeOptions } from './storeOptions';

/** A member's web store: what she shares, and her tools for it. */
export const SociaStore = ({ navigation }: TabScreenProps<SalesRoutes, 'SociaStore'>) => {
  const hasPendingOrders = useHasPendingOrders();

  // The reports have known these two under each other's names for years.
  const open: Record<StoreOptionKey, () => void> = {
    sociaStoreOrders: () => {
      void logAnalyticsEvent('custom_shop_info');
      navigation.navigate(Routes.SociaStoreOrders);
    },
    editInformation: () => {
      void logAnalyticsEvent('custom_shop_client_orders');
      navigation.navigate(Routes.EditInformation);
    },
    discountCoupon: () => {},
  };

  return (
    <Screen scrolls={false}>
      <Loadable
        {...useOwnStore()}
        failure="No pudimos cargar tu tienda"
        empty={
          <Message
            title="Todavía no tienes una tienda"
            action="Activar mi tienda personalizada"
            onPress={() => navigation.replace(Routes.SociaStoreTutorial)}
          />
        }
      >
        {(store) => (
          <CustomScrollView style={styles.page} contentContainerStyle={styles.content}>
            <StoreCard store={store} />
            <GridItemsList options={storeOptions(hasPendingOrders)} actions={open} />
          </CustomScrollView>
        )}
      </Loadable>
    </Screen>
  );
};

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.GRAY_100 },
  content: { paddingBottom: FLOATING_HEIGHT },
});
