import type { PickitData } from '@/domain/cart';

export interface ShippingTypeStepProps {
  /** The choice is in the state, and so are the totals that follow from it. */
  onFinishStep: () => void;
  /** Turns on when she was sent back, because something is no longer to be had. */
  reset: boolean;
  pickitData: PickitData | undefined;
  /** The page on which she chooses a pickup point. */
  showPickitModal: boolean;
  setShowPickitModal: (isShown: boolean) => void;
}

/** How the order gets to her. */
export const ShippingTypeStep = (_props: ShippingTypeStepProps) => null;
