import { useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import {
  buildSizebayProductQuery,
  buildSizebayRecommendationQuery,
  buildSizebayWebviewUrl,
} from '@/domain/fitAdvice';
import {
  getSizebayProductInfo,
  getSizebayRecommendation,
  keepFitSession,
} from '@/state/product/fitAdviceOperations';
import {
  selectProductSizeAvailabilities,
  selectSelectedProduct,
  selectSizebayProductInfo,
} from '@/state/product/productSelectors';
import type { AppDispatch, RootState } from '@/state/store';

/** What the fit-advice service has for the product on show: a size chart, a fitting room, or neither. */
export const useFitAdvice = () => {
  const dispatch = useDispatch<AppDispatch>();
  const sku = useSelector(selectSelectedProduct)?.sku;
  const sizes = useSelector(selectProductSizeAvailabilities);
  const product = useSelector(selectSizebayProductInfo);
  const sessionId = useSelector(({ user }: RootState) => user.sizebaySessionId);
  const [shownUrl, setShownUrl] = useState('');
  const [isOpen, setOpen] = useState(false);
  const id = product?.id;

  useEffect(() => {
    void dispatch(keepFitSession(sessionId));
  }, [dispatch, sessionId]);

  useEffect(() => {
    if (!sku || !sessionId) return;
    void dispatch(getSizebayProductInfo(buildSizebayProductQuery(sessionId, sku)));
  }, [dispatch, sku, sessionId]);

  // She may have been measured meanwhile, so each visit to the service's pages is followed by a question.
  // biome-ignore lint/correctness/useExhaustiveDependencies: asked again when the window opens or closes
  useEffect(() => {
    if (!id || !sessionId) return;
    void dispatch(getSizebayRecommendation(buildSizebayRecommendationQuery(id, sessionId)));
  }, [dispatch, id, sessionId, isOpen]);

  const isKnown = id !== undefined && sessionId !== null;
  return {
    chartUrl: isKnown ? buildSizebayWebviewUrl('chart', id, sessionId) : '',
    // Accessories aren't tried on.
    fittingRoomUrl:
      isKnown && !product?.accessory
        ? buildSizebayWebviewUrl('vfr', id, sessionId, sizes ?? undefined)
        : '',
    shownUrl,
    isOpen,
    open: (url: string) => {
      setShownUrl(url);
      setOpen(true);
    },
    close: () => setOpen(false),
  };
};
