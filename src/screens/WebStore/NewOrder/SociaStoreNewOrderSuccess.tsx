import { CommonActions } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { CheckCircle } from '@/assets/icons/CheckCircle';
import { Button } from '@/components/kit/Button/Button';
import { Screen } from '@/components/kit/Screen/Screen';
import { Text } from '@/components/kit/Text/Text';
import type { SalesRoutes, TabScreenProps } from '@/routes/routeParams';
import { Routes } from '@/routes/routes';
import { Colors } from '@/theme/colors';

export const SociaStoreNewOrderSuccess = ({
  navigation,
}: TabScreenProps<SalesRoutes, 'SociaStoreNewOrderSuccess'>) => {
  /** The list of orders opens anew, without the filter that may hide this one. */
  const openOrders = (...above: { name: keyof SalesRoutes }[]) =>
    navigation.dispatch((state) => {
      const lists = state.routes.findIndex(({ name }) => name === Routes.SociaStoreOrders);
      const below = state.routes.slice(0, lists < 0 ? -1 : lists);
      const routes = [...below, { name: Routes.SociaStoreOrders }, ...above];
      return CommonActions.reset({ ...state, routes, index: routes.length - 1 });
    });

  return (
    <Screen
      contentStyle={styles.message}
      footer={
        <View style={styles.buttons}>
          <Button size="large" onPress={() => openOrders()}>
            Ir a mis órdenes
          </Button>
          <Button
            appearance="outline"
            size="large"
            onPress={() => openOrders({ name: Routes.SociaStoreNewOrder })}
          >
            Registrar nuevo pedido
          </Button>
        </View>
      }
    >
      <CheckCircle width={60} height={60} color={Colors.BRAND_GREEN_700} />
      <Text category="t1" role="heading" style={styles.text}>
        Pedido registrado con éxito.
      </Text>
    </Screen>
  );
};

const styles = StyleSheet.create({
  message: { alignItems: 'center', justifyContent: 'center', gap: 24 },
  text: { textAlign: 'center' },
  buttons: { gap: 12 },
});
