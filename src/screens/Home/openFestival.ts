import { remoteConfigs } from '@/config/remoteConfig';
import { openInShop } from '@/routes/places';

/** The sales festival, by the name that it has this year. */
export const openFestival = (tabIndex: number): void => {
  const title = remoteConfigs.eventSectionConfig().navigation_title || 'Brivora 2023';
  openInShop('Sales', 'CorvessaEvent', { title, tabIndex });
};
