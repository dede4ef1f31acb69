import type { Customer } from './customerRecord';
import type { Product } from './data/productRecord';
import type { ProductSize } from './data/sizes';
import { toHtml } from './html';
import { pageFont } from './pageFont';
import type { WebStore } from './webStores';

export interface StoreProduct {
  product: Product;
  /** What can be ordered, with what the member asks for it. */
  sizes: (Pick<ProductSize, 'sku' | 'label'> & { price: number })[];
}

const style = `${pageFont}
  
  * { box-sizing: border-box }
  body { font: 16px/1.4 Roboto, system-ui, sans-serif; margin: 0; color: #342f32; background: #f6f3f5 }
  header { padding: 32px 20px; text-align: center; color: #fff; background: linear-gradient(160deg, #1b497e, #cb257c) }
  header img { width: 112px; height: 112px; border: 4px solid #fff; border-radius: 50%; object-fit: cover }
  h1 { margin: 8px 0; font-size: 24px } header p { margin: 0 auto 12px; max-width: 30em }
  header a { display: inline-block; margin: 4px; padding: 8px 16px; border: 1px solid #fff; border-radius: 20px; color: #fff; text-decoration: none }
  main { display: grid; gap: 12px; padding: 16px; max-width: 1080px; margin: 0 auto;
    grid-template-columns: repeat(auto-fill, minmax(160px, 1fr)) }
  article { display: flex; flex-direction: column; gap: 6px; background: #fff; border-radius: 12px; padding: 12px }
  article img { width: 100%; aspect-ratio: 1; object-fit: contain }
  h2 { font-size: 15px; margin: 0; flex: 1 } small { color: #6d6470 }
  data { color: #cb257c; font-size: 20px; font-weight: 700 }
  select, input, button { width: 100%; min-height: 44px; font: inherit; border-radius: 8px; border: 1px solid #cacbcc; padding: 0 10px; background: #fff }
  button { border: 0; color: #fff; background: #cb257c; font-weight: 600 }
  form { display: grid; gap: 10px; max-width: 480px; margin: 8px auto 48px; padding: 20px; background: #fff; border-radius: 12px }
  ul { margin: 0; padding: 0; list-style: none } [hidden] { display: none }`;

const article = ({ product, sizes }: StoreProduct) => `<article>
  <img src="/images/w_360/productos/${product.id}_1.jpg" alt="" loading="lazy">
  <h2>${toHtml(product.name)}</h2><small>ID ${product.id}</small><data>$${sizes[0]?.price}</data>
  <select aria-label="Talla de ${toHtml(product.name)}">${sizes
    .map(
      ({ sku, label, price }) =>
        `<option value="${sku}" data-name="${toHtml(`${product.name}, talla ${label}`)}" data-price="${price}">Talla ${label}</option>`,
    )
    .join('')}</select>
  <button type="button">Agregar</button></article>`;

// The bag lives in the page; only the order that it becomes is sent.
const script = `
  const bag = new Map();
  const form = document.forms[0];
  const list = form.querySelector('ul');
  const show = () => {
    form.hidden = bag.size === 0;
    list.replaceChildren(...[...bag.values()].map(({ name, qty, price }) =>
      Object.assign(document.createElement('li'), { textContent: qty + ' × ' + name + ': $' + qty * price })));
  };
  for (const article of document.querySelectorAll('article')) {
    const select = article.querySelector('select');
    select.onchange = () => { article.querySelector('data').textContent = '$' + select.selectedOptions[0].dataset.price };
    article.querySelector('button').onclick = () => {
      const { name, price } = select.selectedOptions[0].dataset;
      bag.set(select.value, { name, price, qty: (bag.get(select.value)?.qty ?? 0) + 1 });
      show();
    };
  }
  form.onsubmit = async (event) => {
    event.preventDefault();
    const items = [...bag].map(([sku, { qty }]) => ({ sku, qty }));
    const response = await fetch(location.pathname + '/pedidos', {
      method: 'POST',
      headers: { 'content-type': 'application/json' },
      body: JSON.stringify({ ...Object.fromEntries(new FormData(form)), items }),
    });
    form.querySelector('output').textContent = response.ok ? '¡Listo! Tu pedido fue enviado.' : 'No se pudo enviar. Inténtalo de nuevo.';
    if (response.ok) { bag.clear(); list.replaceChildren(); }
  };`;

/** What her clients see when they follow the link that a member has shared. */
export const webStorePage = (store: WebStore, owner: Customer, products: StoreProduct[]) => {
  const phone = store.phone?.slice(-10);
  const title = toHtml(`${owner.firstName} ${owner.fatherLastName}`);
  return `<!doctype html>
<html lang="es-MX"><head><meta charset="utf-8"><meta name="viewport" content="width=device-width, initial-scale=1">
<title>Tienda de ${title}</title><style>${style}</style></head>
<body><header>${store.photo ? `<img src="/images/f_auto,w_300${toHtml(store.photo)}" alt="">` : ''}
<h1>Tienda de ${title}</h1><p>${toHtml(store.welcome_message)}</p>
${phone ? `<a href="tel:+52${phone}">${phone}</a>` : ''}
${store.email ? `<a href="mailto:${toHtml(encodeURIComponent(store.email))}">${toHtml(store.email)}</a>` : ''}</header>
<main>${products.map(article).join('')}</main>
<form hidden><h2>Tu bolsa</h2><ul></ul>
<input name="first_name" placeholder="Nombre" aria-label="Nombre" required>
<input name="last_name" placeholder="Apellido" aria-label="Apellido" required>
<input name="phone" placeholder="Celular, 10 dígitos" aria-label="Celular" inputmode="tel" pattern="\\d{10}" required>
<input name="notes" placeholder="Notas para tu socia" aria-label="Notas">
<button>Enviar mi bolsa</button><output></output></form>
<script type="module">${script}</script></body></html>`;
};
