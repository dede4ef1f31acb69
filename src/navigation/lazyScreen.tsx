import { type ComponentType, type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ActivityIndicator } from '@/components/kit/ActivityIndicator/ActivityIndicator';
import { loadAnew } from '@/platform/loadAnew';
import { whenIdle } from '@/platform/whenIdle';
import { Colors } from '@/theme/colors';

interface LazyScreen<Props> {
  (props: Props): ReactNode;
  /** Loads it in the next quiet moment: for the screen that follows this one. */
  bring: () => void;
}

/**
 * Loads a screen's code on its first visit, or in a quiet moment before when it is a `likely` one.
 * Each visit after a failure tries again.
 */
export const lazyScreen = <Props extends object>(
  load: () => Promise<ComponentType<Props>>,
  likely = false,
): LazyScreen<Props> => {
  let loaded: ComponentType<Props> | undefined;
  let hasFailed = false;
  const visit = async () => {
    try {
      loaded ??= await load();
    } catch (error) {
      if (hasFailed) await loadAnew();
      hasFailed = true;
      throw error;
    }
    return loaded;
  };
  const loadAhead = async () => {
    await whenIdle();
    loaded ??= await load();
  };
  const bring = () => void loadAhead().catch(() => {});
  if (likely) bring();

  // Under a component's name the compiler would take it apart from `loaded`.
  const draw = (props: Props) => {
    const [Screen, setScreen] = useState(() => loaded);
    const [failure, setFailure] = useState<Error>();

    useEffect(() => {
      if (loaded) return;
      visit().then((component) => setScreen(() => component), setFailure);
    }, []);

    if (failure) throw failure;
    return Screen ? <Screen {...props} /> : <Loading />;
  };
  return Object.assign(draw, { bring });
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
