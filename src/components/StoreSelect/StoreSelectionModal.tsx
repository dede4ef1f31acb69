import { useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { BottomSheetModal } from '@/components/kit/BottomSheetModal/BottomSheetModal';
import { StoreInfoModal } from '@/components/StoreInfoModal/StoreInfoModal';
import type { Store } from '@/domain/store';
import { fetchStores } from '@/state/productLocations/productLocationsOperations';
import {
  getStoresState,
  selectStoresToChoose,
} from '@/state/productLocations/productLocationsSelectors';
import type { AppDispatch } from '@/state/store';
import { selectUserSelStore } from '@/state/user/userSelectors';
import type { Position } from '@/utils/distance';
import { StoreList } from './StoreList';

interface StoreSelectionModalProps {
  isVisible: boolean;
  title: string;
  chosenId?: number;
  /** Where she is, as far as anybody knows. */
  location?: Position & { loaded: boolean };
  handleClose: () => void;
  onSelect: (store: Store) => void;
}

const nowhere = { loaded: false, latitude: 0, longitude: 0 };

/** All stores, and what there is to know of each. */
export const StoreSelectionModal = ({
  isVisible,
  title,
  chosenId,
  location = nowhere,
  handleClose,
  onSelect,
}: StoreSelectionModalProps) => {
  const dispatch = useDispatch<AppDispatch>();
  const { status } = useSelector(getStoresState);
  const stores = useSelector(selectStoresToChoose);
  const preferredId = useSelector(selectUserSelStore);
  const [informedOf, setInformedOf] = useState<Store>();
  const [isInforming, setInforming] = useState(false);
  if (!isVisible && isInforming) setInforming(false);

  const select = (store: Store) => {
    setInforming(false);
    onSelect(store);
  };

  return (
    <>
      <BottomSheetModal
        title={title}
        isVisible={isVisible && !isInforming}
        handleClose={handleClose}
        showCloseButton
        fullScreen
      >
        <StoreList
          title={title}
          stores={stores}
          status={status}
          preferredId={preferredId}
          chosenId={chosenId ?? stores[0]?.id}
          onChoose={select}
          onInform={(store) => {
            setInformedOf(store);
            setInforming(true);
          }}
          onRetry={() => void dispatch(fetchStores(location))}
        />
      </BottomSheetModal>
      {informedOf && (
        <StoreInfoModal
          isVisible={isVisible && isInforming}
          store={{
            name: informedOf.name,
            address: informedOf.address ?? '',
            phone: informedOf.telephone ?? '',
            coords: { lat: informedOf.lat ?? 0, lng: informedOf.lng ?? 0 },
          }}
          onDismiss={() => setInforming(false)}
          onSelect={() => select(informedOf)}
        />
      )}
    </>
  );
};
