import { useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { CartModalContent } from '@/components/CartModalContent/CartModalContent';
import { BottomSheetModal } from '@/components/kit/BottomSheetModal/BottomSheetModal';
import { Button } from '@/components/kit/Button/Button';
import type { ShoppingListId, ShoppingListItem } from '@/domain/shoppingList';
import { addListItemsToBag } from '@/state/shoppingList/shoppingListOperations';
import { selectItemsToOrder } from '@/state/shoppingList/shoppingListSelectors';
import type { AppDispatch } from '@/state/store';
import { useSheets } from '@/utils/useSheets';
import { MissingItemsOrder } from './MissingItemsOrder';

/** What she didn't find in the store can come to her home. */
export const HomeDeliveryModal = ({ shoppingListId }: { shoppingListId: ShoppingListId }) => {
  const dispatch = useDispatch<AppDispatch>();
  const { sheet, showSheet, closeSheet } = useSheets<'order' | 'bag'>();
  const [isAdding, setAdding] = useState(false);
  const isAnyLeft = useSelector(selectItemsToOrder).length > 0;

  const handleAddToBag = async (items: ShoppingListItem[]) => {
    setAdding(true);
    const added = await dispatch(addListItemsToBag(shoppingListId, items));
    setAdding(false);
    // What the bag refused has been told.
    if (added.length > 0) showSheet('bag');
  };

  return (
    <>
      <Button size="large" disabled={!isAnyLeft} onPress={() => showSheet('order')}>
        Pedir a domicilio productos no encontrados
      </Button>
      <BottomSheetModal
        isVisible={sheet === 'order'}
        handleClose={() => closeSheet('order')}
        swipeDirection={null}
        accessibilityLabel="Entrega a domicilio"
        showCloseButton
      >
        <MissingItemsOrder
          isAdding={isAdding}
          onAdd={(items) => void handleAddToBag(items)}
          onSkip={() => closeSheet('order')}
        />
      </BottomSheetModal>
      <BottomSheetModal
        isVisible={sheet === 'bag'}
        handleClose={() => closeSheet('bag')}
        accessibilityLabel="Agregado a tu bolsa"
      >
        <CartModalContent displayType="multi" onClose={() => closeSheet('bag')} />
      </BottomSheetModal>
    </>
  );
};
