import { useEffect, useState } from 'react';
import type { OrderDetails } from '@/domain/orderHistory';
import { isTurnedDown } from '@/services/request';

const FIRST_PAUSE_MS = 5000;

/** It doesn't know this payment. All else may be otherwise in a moment. */
const isFinal = (error: unknown): boolean =>
  isTurnedDown(error) || (error instanceof Error && isTurnedDown(error.cause));

/**
 * What a provider says of a payment; nothing until it has answered, or when it doesn't know it. A lost
 * answer is asked for again as long as the page is open: her voucher may depend on it. So is every answer
 * once the `order` was read anew, for a payment keeps its id when she chooses another way to pay.
 */
export const usePaymentAnswer = <Answer>(
  ask: (reference: string) => Promise<Answer>,
  order: OrderDetails,
  reference?: string | null,
): Answer | undefined => {
  const [known, setKnown] = useState<{ reference: string; answer: Answer }>();
  // biome-ignore lint/correctness/useExhaustiveDependencies: asked again whenever its payments were read anew, not when only its status changes
  useEffect(() => {
    if (!reference) return;
    let isAwaited = true;
    let timer: ReturnType<typeof setTimeout> | undefined;
    const find = (pause: number) => {
      ask(reference).then(
        (answer) => isAwaited && setKnown({ reference, answer }),
        (error) => {
          if (isAwaited && !isFinal(error)) timer = setTimeout(find, pause, pause * 2);
        },
      );
    };
    find(FIRST_PAUSE_MS);
    return () => {
      isAwaited = false;
      clearTimeout(timer);
    };
  }, [ask, order.payment, reference]);
  return known?.reference === reference ? known?.answer : undefined;
};
