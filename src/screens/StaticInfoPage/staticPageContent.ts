import { html as noticeOfPrivacy } from '@/components/InfoTexts/noticeOfPrivacy';
import { html as returnPolicies } from '@/components/InfoTexts/returnPolicies';
import { html as termsOfUse } from '@/components/InfoTexts/termsOfUse';
import { StaticPages } from '@/routes/staticPages';
import { html as aboutUs } from './aboutUs';
import { html as homeDelivery } from './homeDelivery';
import { html as womenUniversity } from './womenUniversity';

interface StaticPage {
  title: string;
  /** Builds the page from what holds now. */
  source: () => string;
}

const STATIC_PAGE_CONTENT: Record<keyof typeof StaticPages, StaticPage> = {
  [StaticPages.AboutUs]: { title: 'Quienes Somos', source: aboutUs },
  [StaticPages.NoticeOfPrivacy]: { title: 'Aviso de Privacidad', source: noticeOfPrivacy },
  [StaticPages.ReturnPolicies]: { title: 'Política de Devoluciones', source: returnPolicies },
  [StaticPages.TermsOfUse]: { title: 'Condiciones de uso', source: termsOfUse },
  [StaticPages.WomenUniversity]: { title: 'Academia Corvessa', source: womenUniversity },
  [StaticPages.HomeDelivery]: { title: 'Envío a domicilio', source: homeDelivery },
};

export const findStaticPage = (name: string): StaticPage | undefined =>
  Object.entries(STATIC_PAGE_CONTENT).find(([key]) => key === name)?.[1];
