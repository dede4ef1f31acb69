import JsBarcode from 'jsbarcode';
import { imagesOf } from './data/productAnswers';
import { products } from './data/products';
import { toHtml } from './html';
import { pageFont } from './pageFont';

const QUIET = 10;
const HEIGHT = 40;

/** One unit a bar, so that it is sharp at every whole enlargement. */
export const barcodePicture = (code: string): string => {
  const drawn: { encodings?: { data: string }[] } = {};
  JsBarcode(drawn, code, { format: 'CODE128' });
  const bars = drawn.encodings?.map(({ data }) => data).join('') ?? '';
  const width = bars.length + 2 * QUIET;
  const path = [...bars.matchAll(/1+/g)]
    .map(({ 0: bar, index }) => `M${index + QUIET} 4h${bar.length}v${HEIGHT - 8}h-${bar.length}z`)
    .join('');
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${HEIGHT}" shape-rendering="crispEdges"><path fill="#fff" d="M0 0h${width}v${HEIGHT}H0z"/><path d="${path}"/></svg>`;
};

const label = (name: string, code: string, picture = '') => `<li>${picture}
  <div><b>${toHtml(name)}</b><img class="code" src="/sandbox/barcodes/${encodeURIComponent(code)}" alt="">${toHtml(code)}</div></li>`;

const productLabels = () =>
  products
    .filter(({ listed }) => listed)
    .filter((_, at) => at % 40 === 0)
    .flatMap((product) => {
      const size = product.sizes[1] ?? product.sizes[0];
      const picture = `<img class="photo" src="/images/c_limit,w_160${imagesOf(product)[0]}" alt="">`;
      return size ? [label(`${product.name}, ${size.label}`, size.barcode, picture)] : [];
    });

/** Labels to scan from this screen with a phone, or with the camera of another machine. */
export const labelsPage = (): string => {
  const [first] = products;
  return `<!doctype html><html lang="es-MX"><head><meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1"><title>Etiquetas</title>
<style>${pageFont} body { margin: 0 auto; max-width: 1100px; padding: 24px; font: 16px/1.4 Roboto, system-ui, sans-serif }
  ul { display: grid; grid-template-columns: repeat(auto-fill, minmax(320px, 1fr)); gap: 24px; padding: 0; list-style: none }
  li { display: flex; gap: 16px; align-items: center; padding: 16px; border: 1px solid #ddd; border-radius: 12px }
  .photo { width: 80px } .code { display: block; width: 200px; margin: 8px 0 }</style></head>
<body><h1>Etiquetas para escanear</h1><ul>
${label('Nadie conoce este código', '0000000000000')}
${label('Con tres signos más', `${first?.sizes[0]?.sku}01$`)}
${productLabels().join('')}</ul></body></html>`;
};
