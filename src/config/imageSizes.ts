// What the image service does to a picture: its address is `cloudinaryUrl`, one of these, the path.
export const imageThumbnailSize = 'e_trim,f_auto,q_auto:low,w_768';
export const imageCarouselSize = 'e_trim,f_auto,q_auto:eco,w_1000,fl_progressive';
export const imageRelatedProdSize = 'e_trim,q_auto:eco,w_1000';
export const imageCatalogsRoundSize = 'f_auto,c_limit,w_1200/e_trim';
export const sociaStorePictureSize = 'f_auto,c_limit,w_100,e_trim';
/** For a web store's picture where it is shown large. */
export const sociaStorePortraitSize = 'f_auto,c_limit,w_300';
export const imageGreyBackground = 'e_trim,q_auto:eco,w_600,b_rgb:8C8D8F';
export const sliderImageSize = 'w_1000,c_scale';

export const sliderHomeImageSize = (width: number | string, height: number | string): string =>
  `w_${width},h_${height},c_crop,g_face/e_trim/bo_16px_solid_white`;
