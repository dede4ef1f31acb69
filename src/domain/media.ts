import { cloudinaryOptimized, cloudinaryUrl } from '@/config/buildSettings';

/** Addresses end with a slash and paths begin with one, or not. */
const join = (address: string, path: string) =>
  `${address.replace(/\/$/, '')}/${path.replace(/^\//, '')}`;

/** A picture or video of the web shop's content, as small as its quality allows. */
export const getOptimizedMediaUrl = (path: string): string => join(cloudinaryOptimized, path);

/** The same, changed by the image service: "w_1000,c_scale". */
export const getMediaUrl = (transformation: string, path: string): string =>
  join(join(cloudinaryUrl, transformation), path);

/** The still picture of a video. */
export const getCloudinaryThumbUrlFromVideo = (path: string, address = cloudinaryUrl): string =>
  join(address, path.replace('.mp4', '.jpg'));
