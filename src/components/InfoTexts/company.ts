import { CONTACT_EMAIL } from '@/config/buildSettings';

/** Who stands behind the texts. */
export const COMPANY = {
  legalName: 'Corvessa Moda por Catálogo, S.A. de C.V.',
  address:
    'Av. de los Artesanos 1450, Col. Parque Industrial Norte, 02300 Azcapotzalco, Ciudad de México',
  returnsCentre:
    'Centro de Devoluciones Corvessa, Av. de los Artesanos 1450, puerta 6, Col. Parque Industrial Norte, 02300 Azcapotzalco, Ciudad de México',
};

/** Where questions go; a tap begins the message. */
export const contactMail = `<a href="mailto:${CONTACT_EMAIL}">${CONTACT_EMAIL}</a>`;
