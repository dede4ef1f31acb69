/*
 * Shows a pulsing icon and a message for as long as the creation flag in Redux is set, then
 * returns to the first screen of the stack. It starts nothing itself.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { ArrowClickIcon } from '@/assets/icons/ArrowClickIcon';
import { Pulse } from '@/components/kit/Skeleton/Pulse';
import { Text } from '@/components/kit/Text/Text';
import type { SalesRoutes, TabScreenProps } from '@/routes/routeParams';
import { selectSociaCreationLoading } from '@/state/sociaStore/sociaStoreSelectors';
import { Colors } from '@/theme/colors';

/** What she looks at while her store is opened. Then she is back among her tools, however it went. */
export const CreatingSociaStoreScreen = ({
  navigation,
}: TabScreenProps<SalesRoutes, 'CreatingSociaStore'>) => {
  const isCreating = useSelector(selectSociaCreationLoading);
  // This runs after the first render too, so the flag has to be set by the time the screen
  // appears, or it leaves at once. The flag doesn't tell success from failure, so both end here
  // the same way.
  useEffect(() => {
    if (!isCreating) navigation.popToTop();
  }, [isCreating, navigation]);

  return (
    <View style={styles.page} role="status">
      <Pulse isDeep>
        <ArrowClickIcon width={96} height={96} />
      </Pulse>
      <Text category="t2" style={styles.text}>
        Creando tu tienda personalizada
      </Text>
    </View>
  );
};

const styles = StyleSheet.create({
  page: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 16,
    padding: 32,
    backgroundColor: Colors.WHITE,
  },
  text: { textAlign: 'center' },
});
