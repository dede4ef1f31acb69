import type { CatalogItem, CustomCatalog } from './customCatalogRecord';
import { toHtml } from './html';
import { pageFont } from './pageFont';

const style = `${pageFont}
  
  * { box-sizing: border-box }
  body { font: 16px/1.4 Roboto, system-ui, sans-serif; margin: 0; color: #2a2028; background: #f6f3f5 }
  header { padding: 32px 20px; text-align: center; color: #fff; background: linear-gradient(160deg, #1b497e, #cb257c) }
  h1 { margin: 0 0 8px; font-size: 24px } header p { margin: 0 auto 8px; max-width: 34em }
  header a { color: inherit }
  main { display: grid; gap: 12px; padding: 16px; max-width: 1080px; margin: 0 auto;
    grid-template-columns: repeat(auto-fill, minmax(160px, 1fr)) }
  article { background: #fff; border-radius: 12px; padding: 12px }
  img { display: block; width: 100%; aspect-ratio: 1; object-fit: contain }
  h2 { font-size: 15px; margin: 8px 0 0 } small { color: #6d6470; display: block }
  data { color: #cb257c; font-size: 20px; font-weight: 700; display: block }`;

const pesos = (amount: number) => `$${amount.toLocaleString('es-MX')}`;

const article = ({ product, price, isLowest, isSoldOut, installments }: CatalogItem) => {
  const plan =
    installments &&
    `${installments.downpayment ? `${pesos(installments.downpayment)} de enganche y ` : ''}` +
      `${installments.installment_weeks} pagos de ${pesos(installments.weekly_payments)}`;
  return `<article id="${product.id}">
    <img src="/images/w_360/productos/${product.id}_1.jpg" alt="" loading="lazy">
    <h2>${toHtml(product.name)}</h2><small>ID ${product.id}</small>
    ${price === undefined ? '' : `${isLowest ? '<small>Desde</small>' : ''}<data value="${price}">${pesos(price)}</data>`}
    ${plan ? `<small>${plan}</small>` : ''}${isSoldOut ? '<small>Agotado</small>' : ''}</article>`;
};

/** A custom catalog as a page, which she can send to her clients as a link. */
export const onlineCatalogPage = ({ name, owner, greeting, phone, email, pages }: CustomCatalog) =>
  `<!doctype html>
<html lang="es-MX"><head><meta charset="utf-8"><meta name="viewport" content="width=device-width, initial-scale=1">
<title>${toHtml(`${name} de ${owner}`)}</title><style>${style}</style></head>
<body><header><h1>${toHtml(owner)}</h1><p>${toHtml(greeting)}</p>
${phone ? `<p><a href="tel:+52${phone}">+52 ${phone}</a></p>` : ''}
${email ? `<p><a href="mailto:${toHtml(email)}">${toHtml(email)}</a></p>` : ''}</header>
<main>${pages.flat().map(article).join('')}</main></body></html>`;
