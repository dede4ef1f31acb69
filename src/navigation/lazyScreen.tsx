import { type ComponentType, type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ActivityIndicator } from '@/components/kit/ActivityIndicator/ActivityIndicator';
import { whenIdle } from '@/platform/whenIdle';
import { Colors } from '@/theme/colors';

/**
 * Loads a screen's code on its first visit, or in a quiet moment before when it is a `likely` one.
 * Each visit after a failure tries again.
 */
export const lazyScreen = <Props extends object>(
  load: () => Promise<ComponentType<Props>>,
  likely = false,
): ((props: Props) => ReactNode) => {
  let loaded: ComponentType<Props> | undefined;
  const loadAhead = async () => {
    await whenIdle();
    loaded ??= await load();
  };
  if (likely) loadAhead().catch(() => {});

  return (props) => {
    const [Screen, setScreen] = useState(() => loaded);
    const [failure, setFailure] = useState<Error>();

    useEffect(() => {
      if (loaded) return;
      load().then((component) => {
        loaded = component;
        setScreen(() => component);
      }, setFailure);
    }, []);

    if (failure) throw failure;
    return Screen ? <Screen {...props} /> : <Loading />;
  };
};

const Loading = () => (
  <View style={styles.loading}>
    <ActivityIndicator />
  </View>
);

const styles = StyleSheet.create({
  loading: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.WHITE,
  },
});
