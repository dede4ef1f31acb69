import { mkdirSync } from 'node:fs';
import sharp from 'sharp';

// Draws the app's mark, a C that closes with a button, at every size and in every colouring that
// phones ask for. Run it again after a change; the pictures are kept with the code.
const PINK = '#CB257C';
const folder = 'src/assets/app';

const mark = (colour) => `
  <path d="M 673 338 A 236 236 0 1 0 673 686" fill="none" stroke="${colour}" stroke-width="104"
    stroke-linecap="round" />
  <circle cx="700" cy="512" r="62" fill="${colour}" />`;

/** The mark on a square of 1024, made larger or smaller around the middle. */
const picture = (colour, scale, background = 'none') => `
  <svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 1024 1024">
    <rect width="1024" height="1024" fill="${background}" />
    <g transform="translate(512 512) scale(${scale}) translate(-512 -512)">${mark(colour)}</g>
  </svg>`;

const pictures = {
  icon: [1024, picture('#fff', 1, PINK)],
  // Android cuts its own shape out of this one and keeps only the middle two thirds for sure.
  'icon-foreground': [1024, picture('#fff', 0.8)],
  splash: [1024, picture(PINK, 1.3)],
  notification: [96, picture('#fff', 1.5)],
  favicon: [96, picture(PINK, 1.5)],
};

mkdirSync(folder, { recursive: true });
for (const [name, [width, svg]] of Object.entries(pictures)) {
  await sharp(Buffer.from(svg), { density: 288 })
    .resize(width)
    .png({ palette: true })
    .toFile(`${folder}/${name}.png`);
}
