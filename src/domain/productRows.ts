/** One row of a form in which products are typed by their numbers; everything is text. */
export interface ProductQuantityRow {
  productId: string;
  /** The label of the chosen size. */
  size: string;
  quantity: string;
}
