import type { CaptureScreen } from './screenCaptureTypes';

/** Browsers take no pictures of themselves, so the page is drawn once more. */
export const captureScreen: CaptureScreen = async (quality) => {
  try {
    const { toJpeg } = await import('html-to-image');
    return await toJpeg(document.body, { quality, filter: isInSight });
  } catch {
    return null;
  }
};

/** What lies below the open screen is still in the page. */
const isInSight = (node: Node) => !(node instanceof Element) || node.checkVisibility();
