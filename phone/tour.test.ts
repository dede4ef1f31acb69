import { openApp, press, see, type } from './app';

/** Of the last product that the listing shows. */
const readPrice = async () =>
  Number((await see(/^\$[\d,]+$/)).children.join('').replace(/[$,]/g, ''));

/** One walk through the whole app. A new screen becomes a stop with a line or two. */
test('from the first start to the shop of a member', async () => {
  openApp();
  await press('Entrar como invitado');

  await press('Promoción 5 de 6');
  await see(/^\d+ Productos$/);
  const publicPrice = await readPrice();

  await press('Inicio');
  await press('Perfil');
  await type(/Correo electrónico/, 'socia@corvessa.example');
  await press('Siguiente');
  await type('Ingresar Contraseña', 'socia123');
  await press('Siguiente');

  await press('Vender');
  await press('Catálogos');
  await press('Tiendas');

  await press('Inicio');
  await press('Promoción 5 de 6');
  await see(/^\d+ Productos$/);
  expect(await readPrice()).toBeLessThan(publicPrice);
});
