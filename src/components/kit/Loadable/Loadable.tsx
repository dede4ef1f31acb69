import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ActivityIndicator } from '@/components/kit/ActivityIndicator/ActivityIndicator';
import { Failure } from '@/components/kit/Message/Failure';
import { Status } from '@/utils/status';

interface LoadableProps<Data> {
  status: Status;
  /** What there is so far. It stays on show while it is loaded anew, and when that fails. */
  data: Data | null | undefined;
  /** Loads it again after a failure. */
  onRetry: () => void;
  /** In place of the spinner; a skeleton keeps the content from jumping. */
  placeholder?: ReactNode;
  /** What could not be loaded: "No pudimos cargar tus pedidos". */
  failure?: string;
  /** What stands where a list has nothing in it. */
  empty?: ReactNode;
  children: (data: Data) => ReactNode;
}

/** Content that has to be loaded: on its way, out of reach, empty, or there. */
export const Loadable = <Data,>({
  status,
  data,
  onRetry,
  placeholder = <Waiting />,
  failure = 'No pudimos cargar la información',
  empty,
  children,
}: LoadableProps<Data>) => {
  const isEmpty = data === null || data === undefined || (Array.isArray(data) && !data.length);
  if (!isEmpty) return children(data);
  if (status === Status.FAILED) {
    return <Failure title={failure} onRetry={onRetry} style={styles.place} />;
  }
  if (status !== Status.SUCCESS) return placeholder;
  return empty ?? (data && children(data));
};

const Waiting = () => (
  <View style={styles.place}>
    <ActivityIndicator />
  </View>
);

const styles = StyleSheet.create({
  place: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', minHeight: 200 },
});
