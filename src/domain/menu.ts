/** One entry of the shop's category menu. */
export interface MenuItem {
  /** Mostly in capitals. */
  name: string;
  /** A search or a landing page on the web shop. */
  url: string;
  items?: MenuItem[];
}
