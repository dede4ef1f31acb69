import { remoteConfigs } from './remoteConfig';

let told = '';

/** The delivery estimate that holds where no better one is known. */
export const Delivery = {
  /** Until the shop has told it, the remote configuration's. */
  get DEFAULT_DELIVERY_ESTIMATE(): string {
    return told || remoteConfigs.defaultDeliveryEstimate();
  },
  updateDeliveryDefault: (text: string): void => {
    told = text;
  },
};
