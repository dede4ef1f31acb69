import { useEffect, useEffectEvent, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import type { MissingLine } from '@/domain/availability';
import { getCardLoadingListState, selectCart } from '@/state/cart/cartSelectors';
import { getNearbyStoresForCart } from '@/state/checkout/checkoutStoresOperations';
import { findUndeliverableLines } from '@/state/checkout/orderStock';
import { checkoutLoading } from '@/state/checkoutStores/checkoutStoresSlice';
import type { AppDispatch } from '@/state/store';
import { useGeolocation } from '@/state/user/useGeolocation';
import { logWarning } from '@/utils/logger';
import { CHECKOUT } from '@/utils/logSteps';
import { Status } from '@/utils/status';
import { useLatest } from '@/utils/useLatest';

/** Who leaves the question for her position open sees the stores around the middle of the country. */
const LONGEST_WAIT_MS = 5000;

/**
 * What of the bag can't be sent, and around which place the stores that have it are looked for.
 * Both are asked again for every other bag, and when `reset` turns on.
 */
export const useBagSupply = (reset: boolean) => {
  const dispatch = useDispatch<AppDispatch>();
  const lines = useSelector(selectCart).items;
  const status = useSelector(getCardLoadingListState);
  const isLoaded = status !== Status.LOADING;
  const { coords, requestUserLocation } = useGeolocation();
  const [unavailable, setUnavailable] = useState<MissingLine[]>([]);
  const checks = useLatest();
  const bag = lines.map(({ sku, qty }) => `${sku}:${qty}`).join();
  const [hasWaited, setWaited] = useState(false);
  const canSearch = hasWaited || [Status.SUCCESS, Status.FAILED].includes(coords.status);

  const askForLocation = useEffectEvent(() => void requestUserLocation());
  // Once more when she is back from the settings, where she may have allowed it.
  useEffect(() => {
    if (coords.status === Status.IDLE) askForLocation();
  }, [coords]);

  useEffect(() => {
    const timer = setTimeout(() => setWaited(true), LONGEST_WAIT_MS);
    return () => clearTimeout(timer);
  }, []);

  const checkStock = useEffectEvent(async () => {
    const isAwaited = checks.begin();
    try {
      const missing = await dispatch(findUndeliverableLines());
      if (isAwaited()) setUnavailable(missing);
    } catch (error) {
      // The summary checks it once more, and insists on an answer.
      logWarning({
        message: `Error checking the stock for a delivery: ${error}`,
        step: CHECKOUT.GET_CART_NEARBY_STORES,
      });
    }
  });
  const findStores = useEffectEvent(() => {
    if (canSearch && lines.length) void dispatch(getNearbyStoresForCart(coords));
  });

  // biome-ignore lint/correctness/useExhaustiveDependencies: every bag has stock of its own
  useEffect(() => {
    if (isLoaded) void checkStock();
  }, [bag, isLoaded]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: and other stores around every place
  useEffect(() => {
    if (isLoaded) findStores();
  }, [bag, isLoaded, coords, canSearch]);
  useEffect(() => {
    if (!reset) return;
    void checkStock();
    findStores();
  }, [reset]);

  const findStoresAgain = () => {
    dispatch(checkoutLoading());
    void dispatch(getNearbyStoresForCart(coords));
  };

  return {
    coords,
    unavailable: unavailable.filter(({ sku }) => lines.some((line) => line.sku === sku)),
    findStoresAgain,
  };
};
