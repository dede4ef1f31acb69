/** One line of the bag. */
export interface CartLine {
  productId: string;
  /** The SKU of the size. */
  sku: string;
  name: string;
  /** What this user pays: the member's or the customer's price. */
  price: number;
  model: string;
  thumbnail: string;
  division: string;
  imageUrls: string[];
  priceCustomer: number;
  priceMember: number;
  attributes: { color?: string; size: string; sizeLabel?: string; corrida?: string };
  /** The server's id of the line, once it has one. */
  itemId?: number;
  qty?: number;
}
