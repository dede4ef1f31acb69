/** The delivery estimate that holds where no better one is known; empty until the app has asked. */
export const Delivery = {
  DEFAULT_DELIVERY_ESTIMATE: '',
  updateDeliveryDefault: (text: string): void => {
    Delivery.DEFAULT_DELIVERY_ESTIMATE = text;
  },
};
