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

export const WebPage = ({ url, title, onAddressChange, mayOpen, isPrivate }: WebPageProps) => {
  const watch = (frame: HTMLIFrameElement) => {
    const address = ownAddress(frame);
    if (!address) return;
    onAddressChange?.(address);
    frame.contentDocument?.addEventListener('click', (event) => {
      const link = event.composedPath().find(isLink);
      if (link && mayOpen && !mayOpen(link.href)) event.preventDefault();
    });
  };
  return (
    <iframe
      {...(isPrivate && privacy)}
      src={url}
      title={title}
      allow="fullscreen"
      style={{ flex: 1, width: '100%', border: 0 }}
      onLoad={({ currentTarget }) => watch(currentTarget)}
    />
  );
};

// The frame has classes of its own, so `instanceof` wouldn't know its elements.
const isLink = (target: EventTarget): target is HTMLAnchorElement =>
  'tagName' in target && target.tagName === 'A' && 'href' in target && Boolean(target.href);

/** No cookies and no storage, neither of earlier visits nor for later ones. */
const privacy = { credentialless: '' };
