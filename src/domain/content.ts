import type { SearchHit } from './search';

export interface BannerBlock {
  image?: string;
  video?: string;
  mobile_image?: string;
  mobile_video?: string;
  link?: string;
}

export interface ProductsSection {
  section: { title?: string | null };
  products: SearchHit[];
}

export interface SliderItem {
  image?: string;
  mobile_image?: string;
  mobile_video?: string;
  link?: string;
  /** Null shows the item to everybody. */
  customer_segment?: string | null;
  position?: number;
}

export interface SliderBlock {
  section?: { title?: string };
  visible_items?: number;
  items: SliderItem[];
}

interface ContentBlocks {
  block_banner?: BannerBlock;
  block_products?: ProductsSection[];
  block_slider?: SliderBlock;
  block_search?: { link?: string; mobile_image?: string };
}

/** One block of the home screen. */
export interface HomeBlock {
  position: number;
  content: ContentBlocks;
}

export interface HomeData {
  blocks: HomeBlock[];
}

/** A page of the web shop that the app shows: content, or nothing but a link to a search. */
export interface LandingPage extends Omit<ContentBlocks, 'block_search'> {
  search_link?: string;
}

/** The guide to the app ("Conoce tu APP"). */
export interface AppInfoContent {
  header: { title: string; subtitle: string; image: string };
  content: { position: number; title: string; subtitle: string; video: string }[];
}
