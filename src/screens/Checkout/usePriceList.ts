import { useSelector } from 'react-redux';
import { CHECKOUT_TYPE } from '@/domain/deliveryMethods';
import { getPriceRows, type PriceRow } from '@/domain/priceRows';
import { cartItemsCountSelector, selectCart } from '@/state/cart/cartSelectors';
import {
  getDeliveryPrice,
  getPaymentBalanceSelector,
  selectAmountAtStore,
  selectAmountNow,
  selectCreditCharge,
} from '@/state/checkoutPayment/checkoutPaymentSelectors';
import { selectCheckoutType } from '@/state/checkoutStores/checkoutStoresSelectors';

const selectPieces = cartItemsCountSelector();

/** What the order costs, and what is left to pay, row by row. */
export const usePriceList = (): PriceRow[] => {
  const payment = useSelector(getPaymentBalanceSelector);
  const { pendingSemesterItem: item, pendingSemesterTotalValue: amount } = payment;
  return getPriceRows({
    cart: useSelector(selectCart),
    pieces: useSelector(selectPieces) ?? 0,
    usedBalance: payment.usedBalance,
    usedCredit: useSelector(selectCreditCharge),
    fee: item && amount > 0 ? { name: item.name, amount } : undefined,
    amountNow: useSelector(selectAmountNow),
    amountAtStore: useSelector(selectAmountAtStore),
    isPickup: useSelector(selectCheckoutType) === CHECKOUT_TYPE.PICKUP,
    isPaidAtStore: payment.usePayOnStore,
    deliveryPrice: useSelector(getDeliveryPrice),
  });
};
