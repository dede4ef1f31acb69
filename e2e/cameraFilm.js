const { writeFileSync } = require('node:fs');
const sharp = require('sharp');

const WIDTH = 720;
const HEIGHT = 1280;

/** Where they lie in the picture: one above the scanner's frame, the other in its middle. */
const labels = [
  { code: '0000000000000', top: 330 },
  { code: '7500412306453', top: 680 },
];

/** What the browser's camera sees: two labels, drawn by the sandbox, of which one is aimed at. */
module.exports = async (file, sandbox) => {
  const drawn = labels.map(async ({ code, top }) => {
    const answer = await fetch(`${sandbox}/sandbox/barcodes/${code}`);
    const picture = sharp(Buffer.from(await answer.arrayBuffer()), { density: 216 });
    return { input: await picture.resize({ width: 430 }).png().toBuffer(), top, left: 145 };
  });
  const shades = await sharp({
    create: { width: WIDTH, height: HEIGHT, channels: 3, background: '#777' },
  })
    .composite(await Promise.all(drawn))
    .greyscale()
    .raw()
    .toBuffer();
  const grey = Buffer.alloc((WIDTH * HEIGHT) / 2, 128);
  const frame = Buffer.concat([Buffer.from('FRAME\n'), shades, grey]);
  const header = Buffer.from(`YUV4MPEG2 W${WIDTH} H${HEIGHT} F10:1 Ip A1:1 C420jpeg\n`);
  writeFileSync(file, Buffer.concat([header, frame, frame]));
};
