import { createContext, use, useLayoutEffect, useRef, useState } from 'react';

/** The button at the bottom of the checkout, always in reach; the open step says what it does. */
interface NextAction {
  label: string;
  /** What it goes on with, where that may have scrolled out of sight. */
  about?: string;
  isLoading?: boolean;
  disabled?: boolean;
  testID?: string;
  onPress: () => void;
}

type Offer = (step: number, action: NextAction) => void;

export const OfferAction = createContext<Offer>(() => {});

/**
 * Puts a step's action where the customer finds it:
 *
 *   useNextAction(1, { label: 'Siguiente', disabled: !isChosen, onPress: submit });
 */
export const useNextAction = (step: number, action: NextAction): void => {
  const offer = use(OfferAction);
  const latest = useRef(action);
  const { label, about, isLoading = false, disabled = false, testID } = action;
  useLayoutEffect(() => {
    latest.current = action;
  });
  useLayoutEffect(() => {
    offer(step, {
      label,
      about,
      isLoading,
      disabled,
      testID,
      onPress: () => latest.current.onPress(),
    });
  }, [offer, step, label, about, isLoading, disabled, testID]);
};

/** For the frame around the steps: what each of them offers. */
export const useOfferedActions = () => {
  const [actions, setActions] = useState<Record<number, NextAction>>({});
  const [offer] = useState(
    (): Offer => (step, action) => setActions((others) => ({ ...others, [step]: action })),
  );
  return { actions, offer };
};
