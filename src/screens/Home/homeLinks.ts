import { CREDIT_CORVESSA_URL, WEB_URL } from '@/config/buildSettings';
import { openInShop } from '@/routes/places';
import type { HomeRoutes, TabScreenProps } from '@/routes/routeParams';
import { Routes } from '@/routes/routes';
import { StaticPages } from '@/routes/staticPages';
import { updateSelectItem } from '@/state/cart/cartSlice';
import { openListing } from '@/state/search/openListing';
import type { AppThunk } from '@/state/store';
import { selectUserIsSocia } from '@/state/user/userSelectors';
import { decodeAddress } from '@/utils/decodeAddress';
import { isShopUrl, openContentLink, secureShopLink } from '@/utils/links';
import { openUnasked } from '@/utils/openUnasked';
import { openFestival } from './openFestival';

interface HomeTools {
  navigation: TabScreenProps<HomeRoutes, 'Home'>['navigation'];
  openAppGuide: () => void;
}

/** Home's content is made for the web shop, so its links are the web shop's; some come without its address. */
const parse = (link: string): URL | null => {
  try {
    return new URL(secureShopLink(new URL(link, `https://${WEB_URL}`).href));
  } catch {
    return null;
  }
};

const textAfter = (link: string, part: string) => link.slice(link.lastIndexOf(part) + part.length);

/** Opens what a banner, a slide or a button of home leads to: a place in the app where it has one. */
export const handleHomeLink =
  (link: string, { navigation, openAppGuide }: HomeTools): AppThunk =>
  (dispatch, getState) => {
    const url = link ? parse(link) : null;
    if (!url) return;
    const isMember = selectUserIsSocia(getState());
    const isCreditSite = url.host === parse(CREDIT_CORVESSA_URL)?.host && !isShopUrl(url.href);
    const path = isShopUrl(url.href) ? decodeAddress(url.pathname) : '';
    const leadsTo = (part: string) => path.includes(part);

    if (leadsTo('buscar')) {
      openListing({ link });
    } else if (leadsTo('/brivora') && isMember) {
      openFestival(0);
    } else if (leadsTo('/emprende-tu-negocio-de-importados') && isMember) {
      openNewFeature('Artículos importados', 'emprende-tu-negocio-de-importados');
    } else if (leadsTo('/probador-virtual') && isMember) {
      openNewFeature('Probador virtual', 'probador-virtual');
    } else if (leadsTo('/descarga-app')) {
      openAppGuide();
    } else if (leadsTo('conviertete-en-socia')) {
      navigation.navigate(Routes.Landing);
    } else if (leadsTo('/lp/')) {
      openListing({ link });
    } else if (leadsTo('/productos/')) {
      dispatch(openProduct(textAfter(path, '/productos/').replace(/\/$/, ''), navigation));
    } else if (leadsTo('academia-corvessa')) {
      navigation.navigate(Routes.StaticInfoPage, { page: StaticPages.WomenUniversity });
    } else if (leadsTo('envio-domicilio-cliente')) {
      navigation.navigate(Routes.StaticInfoPage, { page: StaticPages.HomeDelivery });
    } else if (isCreditSite || leadsTo('solicita-tu-finavel')) {
      navigation.navigate(Routes.CreditRegistration);
    } else if (/.\/catalogos\/./.test(`${url.host}${path}`)) {
      const preselectedCatalog = textAfter(path, '/catalogos/').replace('/', '');
      const open = () => openInShop('Catalogs', 'Catalogs', { preselectedCatalog });
      // She may have left one half-made there.
      openUnasked(open, { screen: 'Catalogs' });
    } else {
      void openContentLink(url.href);
    }
  };

const openNewFeature = (title: string, page: string) =>
  openInShop('Sales', 'NewFeaturesContent', { title, url: `https://${WEB_URL}/${page}` });

export const openProduct =
  (urlKey: string, navigation: HomeTools['navigation']): AppThunk =>
  (dispatch) => {
    dispatch(updateSelectItem({ carrousel: true }));
    navigation.navigate(Routes.Product, { urlKey });
  };
