import { VELMORA_DAYS } from '@/config/constants';
import { campaignPennantUrl, getPromotionPictureUrl } from '@/domain/media';
import type { ViewerPrice } from '@/domain/viewerPrice';

/** The pennant of the campaign days is no secret of the member's: her clients see it, too. */
export const getCampaignPicture = ({ promotion, promotionPicture }: ViewerPrice) => {
  if (promotion?.name === VELMORA_DAYS) return campaignPennantUrl;
  return promotionPicture && getPromotionPictureUrl(promotionPicture);
};
