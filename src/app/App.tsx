import { StyleSheet, View } from 'react-native';
import { Provider } from 'react-redux';
import { AppStatusBar } from '@/components/kit/AppStatusBar/AppStatusBar';
import { ToastHost } from '@/components/kit/Toast/ToastHost';
import { MembershipNotice } from '@/components/NotificationPopover/MembershipNotice';
import { APPLE_MERCH_ID, STRIPE_PUBLISHABLE_KEY } from '@/config/buildSettings';
import { RootNavigator } from '@/navigation/RootNavigator';
import app from '@/platform/appIdentity.json';
import { CardPaymentProvider } from '@/platform/cardPayments';
import { endTouch, takeSecondHalf } from '@/platform/doubleTap';
import { SafeArea, SafeWindow } from '@/platform/safeArea';
import { stateStore } from '@/state/store';
import { Colors } from '@/theme/colors';
import { RestOfStartUp } from './RestOfStartUp';
import { UpdatePrompt } from './UpdatePrompt';

export const App = () => (
  <Provider store={stateStore}>
    <CardPaymentProvider
      publishableKey={STRIPE_PUBLISHABLE_KEY}
      urlScheme={app.scheme}
      merchantIdentifier={APPLE_MERCH_ID}
    >
      <SafeWindow>
        <SafeArea
          onStartShouldSetResponderCapture={takeSecondHalf}
          onTouchEnd={endTouch}
          style={styles.app}
        >
          <AppStatusBar />
          <MembershipNotice />
          <View style={styles.screens}>
            <RootNavigator />
          </View>
          <UpdatePrompt />
          <RestOfStartUp />
          <ToastHost />
        </SafeArea>
      </SafeWindow>
    </CardPaymentProvider>
  </Provider>
);

const styles = StyleSheet.create({
  app: { flex: 1, backgroundColor: Colors.WHITE },
  screens: { flex: 1 },
});
