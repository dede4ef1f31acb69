import { useEffect, useState } from 'react';
import { AppState } from 'react-native';
import { useDispatch, useSelector, useStore } from 'react-redux';
import { findEntered, keepValues } from '@/components/kit/Form/KeptForm';
import type { CustomCart, CustomCartPaymentType } from '@/domain/clientOrders';
import { findChosenSize, type ProductQuantityRow } from '@/domain/productRows';
import { getSociaStoreNewOrderProductsSizes } from '@/state/multiOrder/multiOrderOperations';
import { sociaStoreNewOrderSelector } from '@/state/multiOrder/multiOrderSelectors';
import {
  sociaStoreNewOrderClear,
  sociaStoreNewOrderItemRemove,
} from '@/state/multiOrder/multiOrderSlice';
import type { Outcome } from '@/state/operations';
import {
  createCustomCartForOrder,
  updateNewOrderCheckout,
  updateNewSociaStoreOrderItems,
} from '@/state/sociaStore/newOrderOperations';
import {
  selectLastPlacedOrder,
  selectSociaStoreNewCart,
} from '@/state/sociaStore/sociaStoreSelectors';
import { clearNewOrderInfo } from '@/state/sociaStore/sociaStoreSlice';
import type { AppDispatch, RootState } from '@/state/store';
import { getValidPhoneFormat } from '@/utils/phoneNumbers';
import { Status } from '@/utils/status';
import { STORAGE_IDENTIFIERS } from '@/utils/storage';
import { showToastError, showToastSuccess } from '@/utils/toast';
import { useLatest } from '@/utils/useLatest';
import { usePause } from '@/utils/usePause';
import { emptyOrder, type NewOrderValues } from './newOrderValues';

const PAUSE_MS = 1000;

/** The order that a member writes for a client: it begins and ends with its form. */
export const useNewOrder = (onPlaced: () => void) => {
  const dispatch = useDispatch<AppDispatch>();
  const { getState } = useStore<RootState>();
  const { cart, isLoading } = useSelector(selectSociaStoreNewCart);
  const lastPlaced = useSelector(selectLastPlacedOrder);
  const { sizes: products } = useSelector(sociaStoreNewOrderSelector);
  const [paymentType, setPaymentType] = useState<CustomCartPaymentType>();
  const [isPlacing, setPlacing] = useState(false);
  const pause = usePause(PAUSE_MS);
  const visit = useLatest();
  const edits = useLatest();
  const [isOutdated, setOutdated] = useState(false);
  /** She has chosen another store: the total waits until it is known which sizes that one has. */
  const [isWaiting, setWaiting] = useState(false);

  useEffect(() => {
    void dispatch(createCustomCartForOrder());
    return () => {
      dispatch(clearNewOrderInfo());
      dispatch(sociaStoreNewOrderClear());
    };
  }, [dispatch]);

  const hasItems = cart?.cart_items.some(({ qty }) => qty > 0) ?? false;
  const options = cart?.payment_options ?? [];
  const chosen = options.find(({ type }) => type === paymentType) ?? options[0];

  /** An attempt of which nobody heard may have placed it; then any answer tells. */
  const follow = (outcome: Outcome<CustomCart | null>) => {
    if (outcome.how === 'done' && outcome.answer?.status === 'created') onPlaced();
  };

  const markOutdated = () => {
    edits.begin();
    setOutdated(true);
  };

  const refresh = async (rows: ProductQuantityRow[]) => {
    pause.cancel();
    const isHere = visit.watch();
    const isUnchanged = edits.watch();
    const asked = rows
      .map((row, index) => ({ ...row, index }))
      .filter(({ size, quantity }) => size !== '' && Number(quantity) > 0);
    const { sizes: found } = sociaStoreNewOrderSelector(getState());
    const isKnown = asked.every((row) => findChosenSize(row, found[row.index]));
    setWaiting(!isKnown);
    if (!isKnown) return;
    const outcome = await dispatch(updateNewSociaStoreOrderItems(asked));
    if (!isHere()) return;
    if (outcome.how === 'done' && isUnchanged()) setOutdated(false);
    follow(outcome);
  };

  return {
    isLoading,
    isPlacing,
    /** Also after an attempt of which nobody heard. */
    mayBePlaced: isPlacing || (cart !== null && cart.cart_id === lastPlaced),
    paymentType,
    choosePayment: setPaymentType,
    payment: hasItems ? { options, chosen: chosen?.type, isOutdated } : undefined,
    isWaiting,

    /** Brings the order in line with the rows once she pauses. */
    changeItems: (readRows: () => ProductQuantityRow[]) => {
      markOutdated();
      pause.wait(() => void refresh(readRows()));
    },

    /** A row is about to go. */
    removeItem: (index: number, rows: ProductQuantityRow[]) => {
      const productId = rows[index]?.productId;
      dispatch(sociaStoreNewOrderItemRemove({ index }));
      if (cart?.cart_items.some((item) => item.product_id === productId)) {
        showToastSuccess(`Su producto ${productId} fue retirado de la orden`);
      }
      if (rows.length === 1) {
        pause.cancel();
        dispatch(sociaStoreNewOrderClear());
        void dispatch(createCustomCartForOrder());
      } else if (rows[index]?.size) {
        markOutdated();
        void refresh(rows.filter((_, place) => place !== index));
      }
    },

    register: async (values: NewOrderValues) => {
      const { contact_id, name, last_name, phone, email_check, email, search } = values;
      // The form lets a row pass whose product has no size to choose; an order can't have it.
      const place = search.findIndex((row, index) => !findChosenSize(row, products[index]));
      const unknown = search[place];
      if (unknown) {
        const { productId } = unknown;
        if (products[place]?.status !== Status.FAILED) {
          return showToastError(`Su producto ${productId} no fue encontrado`);
        }
        // It may only have been the connection: asked again, she reads which.
        await dispatch(getSociaStoreNewOrderProductsSizes(productId, place, false));
        return;
      }
      // She sees first what it comes to.
      if (!hasItems || isOutdated) return refresh(search);
      pause.cancel();
      const isHere = visit.watch();
      setPlacing(true);
      const client = {
        contact_id,
        first_name: name,
        last_name,
        phone: getValidPhoneFormat(phone),
        ...(email_check && { email }),
        paymentType: chosen?.type,
      };
      const outcome = await dispatch(updateNewOrderCheckout(client, search));
      if (!isHere()) return;
      setPlacing(false);
      // She may have gone on to another app meanwhile, and the system may end this one.
      if (outcome.how === 'failed' && AppState.currentState === 'background') {
        const entered = findEntered(values, emptyOrder);
        keepValues(STORAGE_IDENTIFIERS.UNSENT_ORDER, entered, paymentType);
      }
      follow(outcome);
    },
  };
};
