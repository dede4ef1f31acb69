export interface WebPageProps {
  url: string;
  /** What the page is, for screen readers. */
  title: string;
  /** Called with the address of every page that begins or has ended to load, if it can be known. */
  onAddressChange?: (address: string) => void;
  /** Asked before the page leads elsewhere. With false it stays; browsers ask for own pages only. */
  mayOpen?: (address: string) => boolean;
  /** Always loads anew, and keeps nothing once it is closed. */
  isPrivate?: boolean;
}
