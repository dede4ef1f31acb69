/*
 * Builds, as one string, a whole HTML page on which a shopper picks a pickup point from a map or a
 * list. Pins and radio rows are both made from pickupPoints in the same order, and the page's
 * script relies on that when it pairs them by index. The choice is posted as JSON to the page's
 * own URL. After a good answer the script sends two messages, first that a point was selected and
 * then to close.
 */
import { addressOf, type PickupPoint, pickupPoints } from './data/pickupPoints';
import { toHtml } from './html';
import { pageFont } from './pageFont';

/**
 * The [hidden] rule is needed because label sets display: flex, which would otherwise override the
 * browser's own hiding of filtered rows.
 */
const style = `${pageFont}
  
  * { box-sizing: border-box }
  body { font: 16px/1.4 Roboto, system-ui, sans-serif; margin: 0; padding: 16px; color: #1f2733 }
  input[type=search], button { width: 100%; min-height: 48px; font: inherit; border-radius: 24px }
  input[type=search] { padding: 0 18px; border: 1px solid #c5cad3; margin-bottom: 12px }
  svg { display: block; width: 100%; border-radius: 12px; background: #eef1ea; margin-bottom: 12px }
  .road { stroke: #fff; stroke-width: 5; fill: none }
  .pin { cursor: pointer; fill: #6b7280 } .pin text { fill: #fff; font-size: 11px; font-weight: 700; text-anchor: middle }
  .pin.chosen circle { fill: #cb257c }
  label { display: flex; gap: 12px; padding: 12px 0; border-bottom: 1px solid #e4e7ec; cursor: pointer }
  label input { width: 20px; height: 20px; margin: 2px 0 0; flex: none; accent-color: #cb257c }
  b, small { display: block } small { color: #667085; font-size: 14px }
  [role=alert] { margin: 0 0 8px; color: #b42318 } [role=alert]:empty { display: none }
  [hidden] { display: none }
  .foot { position: sticky; bottom: 0; background: #fff; padding: 12px 0 }
  button { border: 0; background: #cb257c; color: #fff; font-weight: 600 }
  button:disabled { background: #c5cad3 } button.quiet { background: none; color: #cb257c }`;

// The part of the city that the map shows.
const WIDTH = 340;
const HEIGHT = 300;
/**
 * Latitude grows northwards but SVG y grows downwards, hence the subtraction from 19.455. A point
 * at lat 19.365, lng -99.14 gives x = 0.07 / 0.14 * 340 = 170 and y = 0.09 / 0.18 * 300 = 150, the
 * middle of the map. Coordinates beyond these ranges land outside the viewBox.
 */
const place = ({ lat, lng }: PickupPoint) => ({
  x: Math.round(((lng + 99.21) / 0.14) * WIDTH),
  y: Math.round(((19.455 - lat) / 0.18) * HEIGHT),
});

const roads = ['M0 70H340', 'M0 150L340 190', 'M110 0V300', 'M190 0L130 300', 'M0 230H340'];

const map = () => {
  // data-point carries the id that the script compares with the radio values, and the printed
  // number matches the one in the row.
  const pins = pickupPoints.map((point, index) => {
    const { x, y } = place(point);
    return `<g class="pin" data-point="${point.id}"><circle cx="${x}" cy="${y}" r="12"/>
      <text x="${x}" y="${y + 4}">${index + 1}</text></g>`;
  });
  return `<svg viewBox="0 0 ${WIDTH} ${HEIGHT}" role="img" aria-label="Mapa de los puntos">
    ${roads.map((road) => `<path class="road" d="${road}"/>`).join('')}${pins.join('')}</svg>`;
};

const row = (point: PickupPoint, index: number) => `<label>
  <input type="radio" name="point" value="${point.id}" required>
  <span><b>${index + 1}. ${toHtml(point.name)}</b><small>${toHtml(addressOf(point))}</small></span></label>`;

/** Whoever shows the page listens for these messages, around it or inside it. */
const tell = `const tell = (news) => {
  window.postMessage(news, '*');
  if (parent !== window) parent.postMessage(news, '*');
};`;

/**
 * A module script runs after the document has been parsed, so it finds the form and the pins at
 * once.
 */
const page = (content: string, script: string) => `<!doctype html>
<html lang="es-MX"><head><meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>Puntos de entrega</title><style>${style}</style></head>
<body>${content}<script type="module">${tell}${script}</script></body></html>`;

/**
 * Setting the radio group's value from a pin fires no event, so the click handler dispatches
 * change itself to enable the button and colour the pin. The submit button has to stay the first
 * button in the form, since querySelector('button') takes the first. Search drops accents and
 * case, so "codigo" finds "Código", and an empty search shows every row. A failed request fills
 * the alert and sends no message.
 */
export const choicePage = () =>
  page(
    `<form>
      <input type="search" placeholder="Colonia, calle o código postal" aria-label="Buscar un punto">
      ${map()}${pickupPoints.map(row).join('')}<p id="none" hidden>No hay puntos con esa dirección.</p>
      <div class="foot"><p role="alert"></p><button disabled>Elegir este punto</button>
      <button type="button" class="quiet">Cerrar sin elegir</button></div></form>`,
    `
    const plain = (text) => text.normalize('NFD').replace(/\\p{M}/gu, '').toLowerCase();
    const rows = [...document.querySelectorAll('label')];
    const pins = [...document.querySelectorAll('.pin')];
    const form = document.forms[0];
    document.querySelector('[type=search]').addEventListener('input', ({ target }) => {
      rows.forEach((row, at) => {
        row.hidden = !plain(row.textContent).includes(plain(target.value.trim()));
        pins[at].style.opacity = row.hidden ? 0.2 : 1;
      });
      document.getElementById('none').hidden = rows.some((row) => !row.hidden);
    });
    form.addEventListener('change', () => {
      form.querySelector('button').disabled = !form.elements.point.value;
      for (const pin of pins) pin.classList.toggle('chosen', pin.dataset.point === form.elements.point.value);
    });
    for (const pin of pins) pin.addEventListener('click', () => {
      form.elements.point.value = pin.dataset.point;
      form.dispatchEvent(new Event('change'));
    });
    // A form that is posted inside a frame would add a step to the browser's history.
    form.addEventListener('submit', async (event) => {
      event.preventDefault();
      const response = await fetch(location.href, {
        method: 'POST',
        headers: { 'Content-Type': 'application/json' },
        body: JSON.stringify({ point: form.elements.point.value }),
      }).catch(() => undefined);
      if (!response?.ok) {
        document.querySelector('[role=alert]').textContent = 'No pudimos guardar el punto. Inténtalo de nuevo.';
        return;
      }
      tell('pointSelected');
      tell('close');
    });
    document.querySelector('.quiet').addEventListener('click', () => tell('close'));`,
  );
