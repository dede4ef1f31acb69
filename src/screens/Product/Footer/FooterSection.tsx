export interface FooterSectionProps {
  /** Shows another product on the same page, from its top. Loads it, too. */
  setUrlKey: (urlKey: string) => void;
}

/** Where the product stands in the store, its details, what the shop promises, and others like it. */
export const FooterSection = (_props: FooterSectionProps) => null;
