import { type ReactNode, useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/kit/Button/Button';
import { Message } from '@/components/kit/Message/Message';
import { Screen } from '@/components/kit/Screen/Screen';
import { Text } from '@/components/kit/Text/Text';
import { useHeldPage } from '@/utils/useHeldPage';
import { PackagesSkeleton } from './CatalogSkeleton';

export interface PackageListProps {
  /** The package is in her bag, and nothing else. */
  onChoose: () => void;
  onGoBack: () => void;
}

interface PackagePageProps extends Pick<PackageListProps, 'onGoBack'> {
  title: string;
  /** What she has of any of them. */
  above?: ReactNode;
  isLoading: boolean;
  isEmpty: boolean;
  /** One of them is being put into the bag. */
  isBusy: boolean;
  load: () => void;
  children: ReactNode;
}

/** The packages among which she chooses, read anew each time. */
export const PackagePage = ({
  title,
  above,
  isLoading,
  isEmpty,
  isBusy,
  load,
  onGoBack,
  children,
}: PackagePageProps) => {
  const loadFirst = useEffectEvent(load);
  useEffect(() => loadFirst(), []);
  useHeldPage(isBusy, () => {});

  if (isLoading) return <PackagesSkeleton />;
  return (
    <Screen
      testID="catalogsView"
      contentStyle={styles.page}
      footer={
        <Button
          appearance="filled-inv"
          size="large"
          testID="selectCatalogBackButtonTestID"
          disabled={isBusy}
          onPress={onGoBack}
        >
          Volver
        </Button>
      }
    >
      {above}
      <Text category="t2" role="heading">
        {title}
      </Text>
      {isEmpty ? (
        <Message title="No hay catálogos disponibles" action="Intentar de nuevo" onPress={load} />
      ) : (
        <View testID="catalogPackagesListTestID" style={styles.page}>
          {children}
        </View>
      )}
    </Screen>
  );
};

const styles = StyleSheet.create({ page: { gap: 16 } });
