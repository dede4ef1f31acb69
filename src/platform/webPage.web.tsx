import type { WebPageProps } from './webPageTypes';

/** Where the local server plays other companies, whose addresses nobody could read. */
const FOREIGN_PAGES = '/payment-pages/';

/** Browsers tell only the addresses of the app's own origin. */
const ownAddress = (frame: HTMLIFrameElement): string | undefined => {
  try {
    const { href = '', pathname = '' } = frame.contentWindow?.location ?? {};
    return href.startsWith('http') && !pathname.startsWith(FOREIGN_PAGES) ? href : undefined;
  } catch {
    return undefined;
  }
};

export const WebPage = ({ url, title, onAddressChange }: WebPageProps) => (
  <iframe
    src={url}
    title={title}
    style={{ flex: 1, width: '100%', border: 0 }}
    onLoad={({ currentTarget }) => {
      const address = ownAddress(currentTarget);
      if (address) onAddressChange?.(address);
    }}
  />
);
