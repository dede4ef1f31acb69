import { useEffect, useState } from 'react';

/** What a provider says of a payment; nothing until it has answered, or when it doesn't know it. */
export const usePaymentAnswer = <Answer>(
  ask: (reference: string) => Promise<Answer>,
  reference?: string | null,
): Answer | undefined => {
  const [known, setKnown] = useState<{ reference: string; answer: Answer }>();
  useEffect(() => {
    if (!reference) return;
    let isAwaited = true;
    ask(reference).then(
      (answer) => isAwaited && setKnown({ reference, answer }),
      () => {},
    );
    return () => {
      isAwaited = false;
    };
  }, [ask, reference]);
  return known?.reference === reference ? known?.answer : undefined;
};
