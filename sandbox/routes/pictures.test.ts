import sharp from 'sharp';

const ask = async (path: string, accept = 'image/webp,*/*') => {
  const answer = await fetch(`${process.env.EXPO_PUBLIC_SANDBOX_URL}/images/${path}`, {
    headers: { accept },
  });
  return {
    status: answer.status,
    type: answer.headers.get('content-type'),
    bytes: Buffer.from(await answer.arrayBuffer()),
  };
};

it.each([
  ['e_trim,q_auto:eco,w_600,b_rgb:8C8D8F/productos/412306_1.jpg', 600, 600],
  ['f_auto,q_auto:eco//contenido/tenis-banner.jpg', 1080, 640],
  [
    'w_1170.5,h_1000.25,c_crop,g_face/e_trim/bo_16px_solid_white/contenido/joyeria-promo.jpg',
    1170,
    1000,
  ],
  ['f_auto,q_auto:eco,w_241/article/880101.jpg', 241, 321],
  ['catalogos/calzado-dama_3.jpg', 1600, 2133],
  ['image/upload/v1684864518/static/content/banderin_1.png', 200, 200],
  ['image/upload/static/content/Promo%202do%20al%2050%25.png', 200, 200],
  ['/tiendas/5.jpg', 1200, 720],
])('serves %s', async (path, width, height) => {
  const { status, type, bytes } = await ask(path);
  expect([status, type]).toEqual([200, 'image/webp']);
  expect(await sharp(bytes).metadata()).toMatchObject({ width, height, format: 'webp' });
});

it('falls back to older formats, and knows what it has no picture of', async () => {
  expect((await ask('productos/412306_1.jpg', 'image/*')).type).toBe('image/jpeg');
  for (const path of [
    'productos/1_1.jpg',
    'catalogos/calzado-dama_24.jpg',
    'constructor/a.jpg',
    'w_100',
  ])
    expect((await ask(path)).status).toBe(404);
});
