import { useIsFocused } from '@react-navigation/native';
import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { BelowClock } from '@/components/kit/BottomSheetModal/belowClock';
import { KeyboardRoom } from '@/components/kit/KeyboardRoom/KeyboardRoom';
import { ToastHost } from '@/components/kit/Toast/ToastHost';
import { MembershipNotice } from '@/components/NotificationPopover/MembershipNotice';
import { TutorialsButton } from '@/components/TutorialsButton/TutorialsButton';
import { UpdatePrompt } from '@/components/UpdateAppModal/UpdatePrompt';
import { isIos } from '@/config/constants';
import { SafeArea, SafeWindow } from '@/platform/safeArea';
import { navigationRef } from '@/routes/navigationRef';
import { Routes } from '@/routes/routes';
import { Colors } from '@/theme/colors';
import { ScreenLayout } from './ScreenLayout';

interface RootScreenProps {
  route: { name: string };
  navigation: {
    canGoBack: () => boolean;
    goBack: () => void;
    addListener: (type: 'transitionEnd', listener: () => void) => () => void;
  };
  children: ReactNode;
}

/**
 * Around the shop, and around each flow over it. iOS lifts flows above all that the app draws around its
 * screens, so that they bring the same along.
 */
export const RootScreen = ({ route, navigation, children }: RootScreenProps) => {
  const isFlow = route.name !== Routes.BottomTabNavigator;
  const isAbove = isIos && isFlow;
  return (
    <SafeWindow isLifted={isFlow} isCovered={!useIsFocused()}>
      <SafeArea style={styles.screen}>
        {isAbove && <MembershipNotice />}
        <View style={styles.content}>
          <KeyboardRoom isLowest={!isFlow}>
            <BelowClock value={isAbove}>
              <ScreenLayout navigation={navigation}>{children}</ScreenLayout>
            </BelowClock>
          </KeyboardRoom>
          {isAbove && <TutorialsButton navigationRef={navigationRef} />}
        </View>
        {isAbove && <LateUpdatePrompt navigation={navigation} />}
        {isIos && <ToastHost />}
      </SafeArea>
    </SafeWindow>
  );
};

/** No window opens over one that is still on its way. */
const LateUpdatePrompt = ({ navigation }: Pick<RootScreenProps, 'navigation'>) => {
  const [hasArrived, setArrived] = useState(false);
  useEffect(() => navigation.addListener('transitionEnd', () => setArrived(true)), [navigation]);
  return hasArrived && <UpdatePrompt />;
};

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.WHITE },
  content: { flex: 1 },
});
