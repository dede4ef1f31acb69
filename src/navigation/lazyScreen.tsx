import { type ComponentType, type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ActivityIndicator } from '@/components/ActivityIndicator/ActivityIndicator';
import { Colors } from '@/theme/colors';

/** Loads a screen's code on its first visit. Each visit after a failure tries again. */
export const lazyScreen = <Props extends object>(
  load: () => Promise<ComponentType<Props>>,
): ((props: Props) => ReactNode) => {
  let loaded: ComponentType<Props> | undefined;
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
