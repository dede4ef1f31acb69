import type { Product } from './data/productRecord';
import { toHtml } from './html';
import { pageFont } from './pageFont';

/** How thick a product is, in layers of its picture one behind the other. */
const LAYERS = 26;

const style = `${pageFont}
  html, body { height: 100%; margin: 0; background: #fff; overflow: hidden; touch-action: none;
    font: 14px Roboto, system-ui, sans-serif; color: #727375; user-select: none; cursor: grab }
  #stage { height: calc(100% - 56px); display: grid; place-items: center; perspective: 1200px }
  #thing { position: relative; width: min(86vw, 76vh); aspect-ratio: 1; transform-style: preserve-3d }
  #thing img { position: absolute; inset: 0; width: 100%; height: 100%; object-fit: contain;
    pointer-events: none }
  p { margin: 0; height: 56px; text-align: center }`;

const script = `
  const thing = document.querySelector('#thing');
  let angle = -28, speed = 0.5, from;
  const turn = () => { thing.style.transform = 'rotateX(-8deg) rotateY(' + angle + 'deg)' };
  const depth = thing.clientWidth * 0.2;
  for (let layer = 0; layer < ${LAYERS}; layer++) {
    const image = new Image();
    image.src = thing.dataset.picture;
    image.draggable = false;
    const place = (layer / ${LAYERS - 1}) * 2 - 1;
    const slim = 1 - 0.07 * place ** 4;
    image.style.transform = 'translateZ(' + (place * depth) / 2 + 'px) scale(' + slim + ')';
    if (Math.abs(place) < 1) image.style.filter = 'brightness(' + (0.8 + 0.15 * place ** 2) + ')';
    thing.append(image);
  }
  const move = () => {
    if (from === undefined) { angle += speed; turn(); }
    requestAnimationFrame(move);
  };
  move();
  addEventListener('pointerdown', (event) => { from = event.clientX; });
  addEventListener('pointermove', (event) => {
    if (from === undefined) return;
    speed = (event.clientX - from) * 0.6;
    angle += speed;
    from = event.clientX;
    turn();
  });
  addEventListener('pointerup', () => { from = undefined; speed = Math.sign(speed || 1) * 0.5; });`;

/** A product that turns, and that a finger can turn. */
export const spinPage = ({ id, name }: Product) => `<!doctype html>
<html lang="es"><head><meta charset="utf-8"><title>${toHtml(name)}</title>
<meta name="viewport" content="width=device-width, initial-scale=1"><style>${style}</style></head>
<body><div id="stage"><div id="thing" data-picture="/images/w_600/siluetas/${id}.png"></div></div>
<p>Desliza para girar</p><script>${script}</script></body></html>`;
