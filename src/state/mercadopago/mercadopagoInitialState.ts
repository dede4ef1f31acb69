export enum MPStatus {
  IDLE = 0,
  /** The provider's web checkout is to be shown. */
  OPEN = 1,
  /** It answered. */
  FINISHED = 2,
}

export interface MercadoPagoState {
  flowStatus: MPStatus;
  preferenceId: string | null;
  /** Where the provider's checkout of that preference begins. */
  initPoint: string | null;
  /** The order that is paid there. */
  orderId?: number | string;
  /** What the provider sent along on the way back, `status` among it. */
  paymentResult: Record<string, string | undefined>;
}

export const mercadopagoInitialState: MercadoPagoState = {
  flowStatus: MPStatus.IDLE,
  preferenceId: null,
  initPoint: null,
  paymentResult: {},
};
