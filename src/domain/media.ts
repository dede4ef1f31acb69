import { cloudinaryOptimized, cloudinaryUrl } from '@/config/buildSettings';
import { sliderImageSize } from '@/config/imageSizes';
import { isTablet } from '@/platform/deviceInfo';
import type { BannerBlock, HomeData, SliderItem } from './content';

/** Addresses end with a slash and paths begin with one, or not. */
const join = (address: string, path: string) =>
  `${address.replace(/\/$/, '')}/${path.replace(/^\//, '')}`;

/** A picture or video of the web shop's content, as small as its quality allows. */
export const getOptimizedMediaUrl = (path: string): string => join(cloudinaryOptimized, path);

/** A picture of the web shop's content, changed by the image service: "w_1000,c_scale". */
export const getMediaUrl = (transformation: string, path: string): string =>
  join(join(cloudinaryUrl, transformation), path);

/** Wide screens have pictures of their own for slides that fill them. */
export const getSlidePicturePath = (
  item: SliderItem,
  isSingle: boolean,
  isWide = isTablet(),
): string => (isWide && isSingle && item.image) || item.mobile_image || '';

/** Wide screens have banners of their own: one made for a phone would fill them. */
export const getBannerMedia = ({ image, video, mobile_image, mobile_video }: BannerBlock) =>
  isTablet() && image ? { image, video } : { image: mobile_image, video: mobile_video };

/** The first picture that home shows, if it begins with one. */
export const getFirstPicture = ({ blocks = [] }: Partial<HomeData>): string | undefined => {
  const { items, visible_items = 1 } = blocks[0]?.content.block_slider ?? {};
  const path = items?.[0] && getSlidePicturePath(items[0], visible_items === 1);
  return path && getMediaUrl(sliderImageSize, path);
};

/** The still picture of a video. */
export const getCloudinaryThumbUrlFromVideo = (path: string, address = cloudinaryUrl): string =>
  join(address, path.replace('.mp4', '.jpg'));

/** What lies over a product's picture while a campaign or a promotion runs. */
export const getPromotionPictureUrl = (name: string): string =>
  `${cloudinaryUrl}image/upload/static/content/${encodeURIComponent(name)}.png`;

/** The pennant of the campaign days. */
export const campaignPennantUrl = `${cloudinaryUrl}image/upload/v1684864518/static/content/banderin_1.png`;
