/** Working days until an order arrives. A postal code that isn't served has no `id`. */
export interface DeliveryEstimate {
  id?: number | string;
  minimumDays: number;
  maximumDays: number;
}
