/*
 * Opens the shop's pages in a browser while chosen fields of the backend's answers are
 * overwritten, mostly with null, and waits for a text, control or request that shows the page
 * still works. The table yields one journey per case, which only opens a page; the journeys after
 * it also press buttons and fill forms. An override only reaches requests made after it is set, so
 * it comes before the page that needs it is opened.
 */
import type { Page } from 'playwright-core';
import { findPlace } from './addressSteps';
import { fillBag } from './checkoutSteps';
import { journey } from './journey';
import { press } from './signInSteps';

/** Fields that the backend has nothing for, and the page that has to open all the same. */
const cases = [
  {
    path: '/',
    answer: '/api-composer/home',
    fields: { items: null, section: null },
    text: 'Tenis Casual Amapola',
  },
  {
    path: '/productos/botin-mezquite-421001',
    answer: '/v1/products-full/',
    fields: { tier_prices: null },
    text: 'ID 421001',
  },
  {
    path: '/productos/botin-mezquite-421001',
    answer: '/v1/inventories/?',
    fields: { availabilities: null, availability: null },
    text: 'Para ir a comprar directo en tienda',
  },
  {
    path: '/Profile/ShippingAddresses',
    answer: '/v1/customers/',
    fields: { street: null, region: null },
    text: 'Mis direcciones de envío',
  },
  {
    path: '/Profile/MyBalance',
    answer: '/v1/balance/',
    fields: { partial_balances: null },
    text: 'Mi saldo: $720.90',
  },
  {
    path: '/Profile/MyOrders',
    answer: '/orders/historic',
    fields: { orders: null, total_count: 0 },
    text: 'No tienes pedidos',
  },
  {
    path: '/Store/ShoppingList',
    answer: '/v1/shopping-lists',
    fields: { shopping_lists: null },
    text: 'Crear lista',
  },
  {
    path: '/finavel',
    answer: '/disponibilidad',
    fields: { disponibilidad: false, texto: null },
    text: 'Regístrate para activar tu crédito',
  },
  {
    path: '/Sales/SociaStore',
    answer: '/custom-stores?',
    fields: { welcome_message: null },
    text: 'Editar mi información',
  },
];

/** Gives fields of these names other values, wherever they are in an answer. */
const answerWith = (page: Page, answer: string, fields: Record<string, unknown>) =>
  page.route(
    (url) => url.href.includes(answer),
    async (route) => {
      // The request still goes to the backend, so everything but the named fields is what it
      // really answered.
      const response = await route.fetch();
      // The reviver visits keys at every depth, in lists too, so { city: null } empties each city
      // in the answer. It tests for the name and not the value, which lets null, false and ''
      // replace something. A field that the answer lacks is not added.
      const body = JSON.parse(await response.text(), (name, value) =>
        name in fields ? fields[name] : value,
      );
      // Status and headers come from the real answer; only the body is replaced.
      await route.fulfill({ response, json: body });
    },
  );

for (const { path, answer, fields, text } of cases) {
  // Two cases share the path of one product, and the field names keep their titles apart.
  const names = Object.keys(fields).join(', ');
  journey(`${path} opens without ${names}`, async ({ page, open, signIn }) => {
    await signIn('member');
    await answerWith(page, answer, fields);
    await open(path);
    // This wait is the check: it times out if the page breaks. A text may stand on a page more
    // than once, and without first() a second match would be an error.
    await page.getByText(text, { exact: true }).first().waitFor();
  });
}

journey('Where the backend has nothing, it may say null', async ({ page, open, signIn }) => {
  await signIn('member');
  await answerWith(page, '/custom-stores?', { welcome_message: null, phone: null, email: null });
  await open('/Sales/SociaStore');
  await page.getByRole('button', { name: 'Editar mi información' }).click();
  await page.getByRole('textbox', { name: 'Mensaje de bienvenida' }).waitFor();

  // Overrides add up within a journey. This one leaves the first in place, as the two match
  // different addresses.
  await answerWith(page, '/v1/contacts', { phone: 5540725981 });
  await open('/Sales/MyClients');
  await page.getByRole('link', { name: /Lupita Sánchez/ }).click();
  await page.getByRole('button', { name: 'Editar cliente' }).click();
  await page.getByRole('dialog', { name: 'Editar cliente' }).getByRole('textbox').first().waitFor();

  // This part of an address also occurs in '/orders/historic', so a list fetched from there is
  // altered along with the details.
  await answerWith(page, '/orders/', { payment_method: null });
  await open('/Profile/MyOrders');
  await page.getByRole('button', { name: 'Ver detalle' }).first().click();
  await page.getByText('Forma de pago', { exact: true }).waitFor();
});

journey(
  "A client's phone may come as a number, and what she orders without a colour",
  async (app) => {
    const { page, open, signIn } = app;
    await signIn('member');
    // Each field called name becomes 'Aretes', which gives the button below a name that is known
    // beforehand.
    await answerWith(page, '/custom-cart/', { phone: 5540725981, name: 'Aretes', color: '' });
    await open('/Sales/SociaStoreOrders');
    await page.getByText('5540725981').first().waitFor();
    await page.getByText('Ver detalle').nth(2).click();
    await page.getByRole('button', { name: 'Eliminar Aretes' }).first().click();
    // Nothing may follow the size but the full stop: “talla 23.” matches, while “talla 23, color
    // .” does not, because of its second comma.
    await page.getByText(/ Elegiste Aretes, talla [^,]+\.$/).waitFor();
  },
);

journey('Orders reach an address whose postal code names no city', async (app) => {
  const { page, open, signIn } = app;
  await signIn('member');
  await answerWith(page, '/v1/addresses/?', { city: null });
  await open('/Profile/ShippingAddresses');
  await press(app, 'Añadir una nueva dirección');
  const sheet = page.getByRole('dialog');
  await findPlace(sheet, '76000');
  await sheet.getByLabel(/Calle/).fill('Corregidora');
  await sheet.getByLabel(/Número exterior/).fill('95');
  await sheet.getByTestId('telephoneTestID').fill('4421234567');
  await sheet.getByLabel(/Referencia/).fill('Portón azul');
  // The wait starts before the click and is awaited after it; started later, it could miss the
  // request.
  const sent = page.waitForRequest((request) => request.method() === 'PUT');
  await sheet.getByRole('button', { name: 'Guardar nueva dirección' }).click();
  const { city, municipality } = (await sent).postDataJSON();
  // With every city null in the answer, the address has to be sent with the municipality's name as
  // its city.
  expect(city).toBe(municipality.name);
  await page.getByText(/^Corregidora No\.95/).waitFor();
});

journey('A bag costs nothing only where its totals say so', async (app) => {
  const { page, open, signIn } = app;
  await signIn('member');
  await fillBag(app, { 41230645: 1 });
  // The request succeeds here, but its body is null, which must lead to the offer to calculate
  // again.
  await page.route('**/totals?*', (route) => route.fulfill({ json: null }));
  await open('/cart');
  const again = page.getByRole('button', { name: 'Volver a calcular el total' });
  await again.waitFor();
  // From here on the totals come from the backend again. A handler that is still running may fail
  // without failing the journey.
  await page.unrouteAll({ behavior: 'ignoreErrors' });
  await again.click();
  await page.getByText('Total: $749').waitFor();
});
