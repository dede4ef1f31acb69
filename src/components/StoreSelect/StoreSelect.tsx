import { NavigationContext } from '@react-navigation/native';
import { type ReactNode, use, useEffect, useEffectEvent, useState } from 'react';
import { AppState, Pressable, View } from 'react-native';
import { useDispatch, useSelector, useStore } from 'react-redux';
import { Select, type SelectProps } from '@/components/kit/Select/Select';
import { isIos } from '@/config/constants';
import type { Store } from '@/domain/store';
import { fetchStores } from '@/state/productLocations/productLocationsOperations';
import { getStoresState } from '@/state/productLocations/productLocationsSelectors';
import type { AppDispatch, RootState } from '@/state/store';
import { useGeolocation } from '@/state/user/useGeolocation';
import { updateSelectedStore } from '@/state/user/userOperations';
import { selectSetStoreRequired, selectUserSelStore } from '@/state/user/userSelectors';
import { setSelectedStore, updateSetStoreRequired } from '@/state/user/userSlice';
import { StoreSelectionModal } from './StoreSelectionModal';

interface StoreSelectProps {
  /** The list's title. */
  title?: string;
  placeholder?: string;
  /** Drawn in place of the select field. */
  customComponent?: ReactNode;
  /** Can't be pressed; looks as always. */
  disabled?: boolean;
  status?: SelectProps['status'];
  /** Opens by itself when the app needs to know the customer's store. */
  showsSelectAutomatically?: boolean;
  /** Shown in place of the preferred one. */
  selectedStoreId?: number;
  /** Takes the choice, to show it in turn; without it, the store becomes the preferred one. */
  handleStoreSelect?: (id: number) => void;
  /** Hears of every choice. */
  onSelect?: (name: string, id: number) => void;
  accessibilityLabel?: string;
  testID?: string;
}

/** Where a store is chosen: as a rule the one that the customer visits. */
export const StoreSelect = ({
  title = '¿Qué tienda vas a visitar?',
  placeholder = 'Seleccionar tienda',
  customComponent,
  disabled = false,
  status,
  showsSelectAutomatically = false,
  selectedStoreId,
  handleStoreSelect,
  onSelect,
  accessibilityLabel,
  testID,
}: StoreSelectProps) => {
  const dispatch = useDispatch<AppDispatch>();
  const { stores } = useSelector(getStoresState);
  const preferredId = useSelector(selectUserSelStore);
  const { coords, requestUserLocation, getCurrentLocationCallback } = useGeolocation();
  const [isOpen, setOpen] = useState(false);
  const chosenId = selectedStoreId ?? preferredId;
  const chosen = stores.find(({ id }) => id === chosenId);

  useEffect(() => {
    void dispatch(fetchStores(coords));
  }, [dispatch, coords]);

  // Everything would seem to be sold out in a store that has closed.
  const hasClosed =
    preferredId !== undefined && stores.length > 0 && !stores.some(({ id }) => id === preferredId);
  useEffect(() => {
    if (hasClosed) dispatch(setSelectedStore(undefined));
  }, [dispatch, hasClosed]);

  const open = () => {
    void requestUserLocation();
    setOpen(true);
  };

  useAutomaticOpening(showsSelectAutomatically, isOpen, open);
  useReturnToApp(isOpen, {
    onLeave: () => setOpen(false),
    onReturn: getCurrentLocationCallback,
  });

  const choose = ({ id, name }: Store) => {
    if (handleStoreSelect) handleStoreSelect(id);
    else void dispatch(updateSelectedStore(id));
    onSelect?.(name, id);
    setOpen(false);
  };

  const field = {
    testID,
    accessibilityLabel,
    accessibilityHint: 'Presiona 2 veces para mostrar las opciones',
    'aria-disabled': disabled,
    onPress: disabled ? undefined : open,
  };

  return (
    <>
      {customComponent ? (
        <Pressable role="button" {...field}>
          <View pointerEvents="none">{customComponent}</View>
        </Pressable>
      ) : (
        <Select {...field} value={chosen?.name} placeholder={placeholder} status={status} />
      )}
      <StoreSelectionModal
        isVisible={isOpen}
        title={title}
        chosenId={chosenId}
        location={coords}
        handleClose={() => setOpen(false)}
        onSelect={choose}
      />
    </>
  );
};

/** Answers on the screen that is in front, as soon as it is. */
const useAutomaticOpening = (isOn: boolean, isOpen: boolean, onOpen: () => void) => {
  const navigation = use(NavigationContext);
  const { getState } = useStore<RootState>();
  const dispatch = useDispatch();
  const isRequired = useSelector(selectSetStoreRequired);
  const open = useEffectEvent(onOpen);
  useEffect(() => {
    if (!isOn || !isRequired) return;
    const answer = () => {
      const isInFront = !navigation || navigation.isFocused();
      // Another picker may have answered meanwhile.
      if (isInFront && selectSetStoreRequired(getState())) open();
    };
    answer();
    return navigation?.addListener('focus', answer);
  }, [isOn, isRequired, navigation, getState]);
  // Not before: home may begin anew just then, and this picker with it.
  useEffect(() => {
    if (isOn && isOpen) dispatch(updateSetStoreRequired(false));
  }, [isOn, isOpen, dispatch]);
};

/** iOS: the list doesn't stay open behind the app's back, and learns where the customer is by now. */
const useReturnToApp = (
  isOpen: boolean,
  { onLeave, onReturn }: { onLeave: () => void; onReturn: () => void },
) => {
  const change = useEffectEvent((previous: string, next: string) => {
    if (!isOpen) return;
    if (previous.includes('active') && next === 'background') onLeave();
    else if (previous.includes('background') && next === 'active') onReturn();
  });
  useEffect(() => {
    if (!isIos) return;
    let previous: string = AppState.currentState;
    const subscription = AppState.addEventListener('change', (next) => {
      change(previous, next);
      previous = next;
    });
    return () => subscription.remove();
  }, []);
};
