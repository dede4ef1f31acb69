import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { ActivityIndicator } from '@/components/kit/ActivityIndicator/ActivityIndicator';
import { Dropdown } from '@/components/kit/Dropdown/Dropdown';
import { Failure } from '@/components/kit/Message/Failure';
import { Screen } from '@/components/kit/Screen/Screen';
import { Text } from '@/components/kit/Text/Text';
import { fetchStores } from '@/state/productLocations/productLocationsOperations';
import { getStoresState } from '@/state/productLocations/productLocationsSelectors';
import type { AppDispatch } from '@/state/store';
import { selectSelectedStoreData } from '@/state/user/userStoreSelectors';
import { Status } from '@/utils/status';
import { StoreInfoCard } from './StoreInfoCard';

/** Every store: hers first, the others to unfold one at a time. */
export const StoresInfoScreen = () => {
  const dispatch = useDispatch<AppDispatch>();
  const { stores, status } = useSelector(getStoresState);
  const { storeData: store } = useSelector(selectSelectedStoreData);
  const [lastOpened, setLastOpened] = useState<number>();
  const others = stores.filter(({ id }) => id !== store?.id);

  const load = () => void dispatch(fetchStores({ loaded: false, latitude: 0, longitude: 0 }));
  const isUnasked = status === Status.IDLE;
  // biome-ignore lint/correctness/useExhaustiveDependencies: once, where no picker has loaded them
  useEffect(() => {
    if (isUnasked) load();
  }, [isUnasked]);

  return (
    <Screen contentStyle={styles.content}>
      {store && <StoreInfoCard store={store} testID="store-data-header" />}
      <View testID="other-stores">
        <Text category="t2" role="heading" testID="stores-title" style={styles.title}>
          {store ? 'Otras tiendas' : 'Tiendas'}
        </Text>
        {others.map((other, index) => (
          <Dropdown
            key={other.id}
            header={other.name}
            titleCategory="b10"
            testID={`dropdown-store-${index}`}
            customExpanded={other.id === lastOpened}
            onChange={(isExpanded) => isExpanded && setLastOpened(other.id)}
          >
            <View style={styles.other}>
              <StoreInfoCard store={other} variant="secondary" testID={`store-data-${index}`} />
            </View>
          </Dropdown>
        ))}
        {others.length === 0 &&
          (status === Status.LOADING || isUnasked ? (
            <ActivityIndicator />
          ) : (
            <View testID="empty-stores">
              <Failure
                title="No pudimos obtener las tiendas disponibles, intentalo más tarde"
                onRetry={load}
              />
            </View>
          ))}
      </View>
    </Screen>
  );
};

const styles = StyleSheet.create({
  content: { paddingHorizontal: 0, paddingTop: 0 },
  title: { marginVertical: 16, marginHorizontal: 16 },
  other: { paddingHorizontal: 16 },
});
