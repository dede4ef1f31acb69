import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { ActivityIndicator } from '@/components/kit/ActivityIndicator/ActivityIndicator';
import { selectSplashState } from '@/state/splash/splashSelectors';
import { Colors } from '@/theme/colors';
import { Status } from '@/utils/status';
import { useMercadoPagoCheckout } from './mercadoPagoCheckout';
import { useMessagingConfig, useRequestUserPushPermissions } from './pushHooks';
import { ShopStack } from './ShopStack';

/** Everything below the providers: the splash first, and the shop once the session is restored. */
export const RootNavigator = () => {
  const isOpen = useSelector(selectSplashState).status === Status.SUCCESS;
  useRequestUserPushPermissions();
  useMessagingConfig();
  useMercadoPagoCheckout();

  if (isOpen) return <ShopStack />;
  return (
    <View style={styles.splash}>
      <ActivityIndicator />
    </View>
  );
};

const styles = StyleSheet.create({
  splash: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.WHITE,
  },
});
