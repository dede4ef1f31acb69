import { useSelector } from 'react-redux';
import { CHECKOUT_TYPE, DELIVERY_TYPE } from '@/domain/deliveryMethods';
import { divideWith, getCreditCharge } from '@/domain/payment';
import { getPriceRows, type PriceRow } from '@/domain/priceRows';
import { subtract } from '@/domain/prices';
import { cartItemsCountSelector, selectCart } from '@/state/cart/cartSelectors';
import { selectCheckoutChoices } from '@/state/checkoutChoices/checkoutChoicesSelectors';
import {
  getDeliveryPrice,
  getPaymentBalanceSelector,
} from '@/state/checkoutPayment/checkoutPaymentSelectors';
import { selectCheckoutType } from '@/state/checkoutStores/checkoutStoresSelectors';

const selectPieces = cartItemsCountSelector();

/** What the order costs, and what is left to pay, row by row. */
export const usePriceList = (): PriceRow[] => {
  const cart = useSelector(selectCart);
  const payment = useSelector(getPaymentBalanceSelector);
  const deliveryPrice = useSelector(getDeliveryPrice);
  const { type } = useSelector(selectCheckoutChoices);
  const shipping = cart.shippingAmount ?? 0;
  // A layaway is collected. Were this one brought to her, as she considers, she would pay all of it now.
  const isCollected = deliveryPrice === undefined || type === DELIVERY_TYPE.STORE_ADDRESS;
  const { pendingSemesterItem: item, pendingSemesterTotalValue: amount } = payment;
  const divided = divideWith(payment, subtract(deliveryPrice ?? shipping, shipping), isCollected);
  return getPriceRows({
    cart,
    pieces: useSelector(selectPieces),
    usedBalance: divided.usedBalance,
    usedCredit: getCreditCharge(divided),
    fee: item && amount > 0 ? { name: item.name, amount } : undefined,
    amountNow: divided.amountNow,
    amountAtStore: divided.apartado.amountStore,
    isPickup: useSelector(selectCheckoutType) === CHECKOUT_TYPE.PICKUP,
    paysAtStore: payment.usePayOnStore,
    deliveryPrice,
  });
};
