let followLink = (_address: string): void => {};

/** Decides where links lead that aren't to another page: a phone number, a chat, a bank's app. */
export const onPageLink = (follow: (address: string) => void): void => {
  followLink = follow;
};

interface PageRequest {
  url: string;
  /** Only iPhones tell more than the address. */
  isTopFrame?: boolean;
  hasTargetFrame?: boolean;
  navigationType?: string;
}

/** What a web view can show by itself. With anything else it fails, and loses the page that it showed. */
export const isForPage = (address: string): boolean => /^(https?|about|blob|data):/i.test(address);

/** Hands a link over, unless a page within the page leads there without a tap. */
export const followPageLink = ({
  url,
  isTopFrame,
  hasTargetFrame,
  navigationType,
}: PageRequest) => {
  // The system itself lets nobody open a new window without a tap.
  const isAsked = isTopFrame !== false || hasTargetFrame === false || navigationType === 'click';
  if (isAsked) followLink(url);
};
