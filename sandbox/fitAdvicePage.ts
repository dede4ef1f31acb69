import type { Product } from './data/productRecord';
import { type FitProfile, isAccessory, recommendSize } from './fitAdvice';
import { toHtml } from './html';
import { pageFont } from './pageFont';

const style = `${pageFont}
  body { font: 16px/1.5 Roboto, system-ui, sans-serif; margin: 0; padding: 20px; color: #2b2b2b }
  h1 { font-size: 20px; margin: 0 40px 16px 0 }
  label, table { display: block; margin-bottom: 16px }
  input, select { display: block; box-sizing: border-box; width: 100%; font: inherit; padding: 10px;
    border: 1px solid #bbb; border-radius: 8px; background: #fff }
  button { width: 100%; font: inherit; padding: 12px; border: 0; border-radius: 24px;
    background: #222; color: #fff }
  td { padding: 8px 16px 8px 0 }
  .size { font-size: 48px; font-weight: 700; margin: 8px 0 }
  .szb__close-app--container { position: absolute; top: 12px; right: 12px }`;

const closeControl = `<div class="szb__close-app--container"><img alt="Cerrar" width="28" height="28"
  src="data:image/svg+xml,%3Csvg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 28 28'%3E%3Cpath d='M7 7l14 14M21 7L7 21' stroke='%23222' stroke-width='2'/%3E%3C/svg%3E"></div>`;

const page = (title: string, content: string) => `<!doctype html>
<html lang="es"><head><meta charset="utf-8"><title>${title}</title><style>${style}</style></head>
<body>${closeControl}<h1>${title}</h1>${content}</body></html>`;

/** The measures behind each size, in centimetres. */
export const chartPage = (product: Product) => {
  const isShoe = product.division === 'CALZADO';
  const rows = product.sizes.map(({ label }, index) => {
    const measure = isShoe ? Number(label) : 80 + index * 5;
    return `<tr><td>${toHtml(label)}</td><td>${measure} cm</td></tr>`;
  });
  const table = `<table><tr><td>Talla</td><td>${isShoe ? 'Largo del pie' : 'Busto'}</td></tr>`;
  const isMeasured = !isAccessory(product);
  return page(
    'Guía de tallas',
    isMeasured ? `${table}${rows.join('')}</table>` : '<p>Este producto es unitalla.</p>',
  );
};

/** Asks for what the advice needs, and afterwards gives it. */
export const fittingRoomPage = (product: Product, sizes: string[], profile?: FitProfile) => {
  if (profile) {
    return page(
      'Probador virtual',
      `<div class="vfr--step__Recommendation--container"><p>Tu talla recomendada</p>
      <p class="size">${toHtml(recommendSize(product, profile))}</p>
      <button class="button__primary">Cerrar</button></div>`,
    );
  }
  const options = product.sizes.map(({ label }) => {
    const isLeft = sizes.length === 0 || sizes.includes(label);
    return `<option value="${toHtml(label)}">${toHtml(label)}${isLeft ? '' : ' (agotada)'}</option>`;
  });
  return page(
    'Probador virtual',
    `<form method="post">
      <label>¿Cómo te llamas? <input name="name" maxlength="30"></label>
      <label>¿Qué talla usas casi siempre? <select name="usualSize">${options.join('')}</select></label>
      <label>¿Cómo te gusta que te quede? <select name="fit"><option value="0">Justo</option>
        <option value="-1">Ajustado</option><option value="1">Holgado</option></select></label>
      <button>Ver mi talla</button></form>`,
  );
};
