import { isAndroid, isIos } from '@/config/constants';
import type { EventSectionConfig } from '@/config/remoteConfig';

/** The yearly sales festival runs on one kind of phone or on both. */
export const isFestivalOn = (event: EventSectionConfig): boolean =>
  Boolean(
    event.show_event_section && ((isIos && event.show_ios) || (isAndroid && event.show_android)),
  );
