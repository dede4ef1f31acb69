import { cloudinaryVideoUrl } from '@/config/buildSettings';
import { imageCarouselSize } from '@/config/imageSizes';
import { getCloudinaryThumbUrlFromVideo, getMediaUrl } from '@/domain/media';
import type { ProductFull } from '@/domain/product';
import { isVideo } from '@/utils/formatting';

/** A picture or a video of the product. */
export interface ProductMedium {
  path: string;
  isVideo: boolean;
  url: string;
  /** What stands for it in small. */
  stillUrl: string;
}

const joinVideo = (path: string) => `${cloudinaryVideoUrl}/${path.replace(/^\//, '')}`;

const getMedium = (path: string): ProductMedium => {
  if (isVideo(path)) {
    const stillUrl = getCloudinaryThumbUrlFromVideo(path, cloudinaryVideoUrl);
    return { path, isVideo: true, url: joinVideo(path), stillUrl };
  }
  const url = getMediaUrl(imageCarouselSize, path);
  return { path, isVideo: false, url, stillUrl: url };
};

/** What can be looked at, pictures first. */
export const getProductMedia = ({
  image_urls,
  video_urls,
}: Pick<ProductFull, 'image_urls' | 'video_urls'>): ProductMedium[] =>
  [...(image_urls ?? []), ...(video_urls ?? [])].map(getMedium);
