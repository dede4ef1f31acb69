/** One row of a form in which products are typed by their numbers; everything is text. */
export interface ProductQuantityRow {
  productId: string;
  /** The label of the chosen size. */
  size: string;
  quantity: string;
}

/** What a form with such rows holds. */
export interface ProductRowsValues {
  search: ProductQuantityRow[];
}

export const emptyProductRow: ProductQuantityRow = { productId: '', size: '', quantity: '' };

interface Sizes {
  /** What was typed when they were looked up. */
  productId: string;
  /** By SKU and label. */
  sizes: { id: string; name: string }[];
}

/** What is known of a row's product; nothing, once another number stands in the row. */
export const knownSizes = ({ productId }: ProductQuantityRow, found?: Sizes): Sizes['sizes'] =>
  found?.productId === productId ? found.sizes : [];

/** The size that a row asks for, if its product has it. */
export const findChosenSize = (row: ProductQuantityRow, found?: Sizes) =>
  knownSizes(row, found).find(({ name }) => name === row.size);
