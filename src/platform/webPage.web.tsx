import { useEffect, useEffectEvent, useRef } from 'react';
import type { WebPageProps } from './webPageTypes';

/** Where the local server plays other companies, whose pages nobody could read. */
const FOREIGN_PAGES = '/payment-pages/';

/** Browsers let the app look into pages of its own origin only. */
const readablePage = (frame: HTMLIFrameElement): Document | null => {
  const page = frame.contentDocument;
  return page?.location.pathname.startsWith(FOREIGN_PAGES) ? null : page;
};

export const WebPage = ({
  url,
  html,
  title,
  onAddressChange,
  mayOpen,
  script,
  onMessage,
  allowsLocation = false,
  allowsCamera = false,
  isPrivate = false,
  onLoad,
  onFail,
}: WebPageProps) => {
  const frame = useRef<HTMLIFrameElement>(null);
  const wasShown = useRef(false);
  const origin = url === undefined ? location.origin : new URL(url, location.href).origin;

  const hear = useEffectEvent(({ source, origin: sender, data }: MessageEvent<unknown>) => {
    const isFromPage = source === frame.current?.contentWindow && sender === origin;
    if (isFromPage && typeof data === 'string') onMessage?.(data);
  });
  useEffect(() => {
    const listen = (event: MessageEvent<unknown>) => hear(event);
    addEventListener('message', listen);
    return () => removeEventListener('message', listen);
  }, []);

  const watch = (page: Document) => {
    if (page.URL.startsWith('http')) onAddressChange?.(page.URL);
    page.addEventListener('click', (event) => {
      const link = event.composedPath().find(isLink);
      if (link && mayOpen && !mayOpen(link.href)) event.preventDefault();
    });
    if (script) run(script, page);
  };

  const receive = async (shown: HTMLIFrameElement) => {
    const page = readablePage(shown);
    if (!wasShown.current && !(page ? isFine(page) : await isReachable(url))) return onFail?.();
    wasShown.current = true;
    if (page) watch(page);
    onLoad?.();
  };

  return (
    <iframe
      {...(isPrivate && privacy)}
      ref={frame}
      src={url}
      srcDoc={html}
      title={title}
      allow={`fullscreen${allowsLocation ? '; geolocation' : ''}${allowsCamera ? '; camera' : ''}`}
      style={{ flex: 1, width: '100%', border: 0 }}
      onLoad={({ currentTarget }) => void receive(currentTarget)}
    />
  );
};

const run = (script: string, page: Document) => {
  const element = page.createElement('script');
  element.textContent = script;
  page.head.append(element);
};

const isFine = (page: Document) => {
  const [visit] = page.defaultView?.performance.getEntriesByType('navigation') ?? [];
  return !(visit && 'responseStatus' in visit && Number(visit.responseStatus) >= 400);
};

/** A frame without a connection shows the browser's own page and tells nobody, so the app asks again. */
const isReachable = async (url = '') => {
  try {
    await fetch(url, { method: 'HEAD', mode: 'no-cors', cache: 'no-store' });
    return true;
  } catch {
    return false;
  }
};

// The frame has classes of its own, so `instanceof` wouldn't know its elements.
const isLink = (target: EventTarget): target is HTMLAnchorElement =>
  'tagName' in target && target.tagName === 'A' && 'href' in target && Boolean(target.href);

/** No cookies and no storage, neither of earlier visits nor for later ones. */
const privacy = { credentialless: '' };
