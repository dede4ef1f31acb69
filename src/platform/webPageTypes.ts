export interface WebPageProps {
  url: string;
  /** What the page is, for screen readers. */
  title: string;
  /** Called with the address of every page that begins or has ended to load, if it can be known. */
  onAddressChange?: (address: string) => void;
}
