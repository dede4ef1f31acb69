import { journey } from './journey';

/** What the backend says, and the page that has to open all the same. */
const cases = [
  {
    path: '/Profile/MyBalance',
    answer: '/v1/balance/',
    gaps: { partial_balances: null },
    text: 'Mi saldo: $720.90',
  },
  {
    path: '/Profile/MyOrders',
    answer: '/orders/historic',
    gaps: { orders: null, total_count: 0 },
    text: 'No tienes pedidos',
  },
  {
    path: '/Store/ShoppingList',
    answer: '/v1/shopping-lists',
    gaps: { shopping_lists: null },
    text: 'Crear lista',
  },
  {
    path: '/Sales/SociaStore',
    answer: '/custom-stores?',
    gaps: { welcome_message: null },
    text: 'Editar mi información',
  },
];

journey('Where the backend has nothing, it may say null', async ({ page, open, signIn }) => {
  await signIn('member');
  for (const { path, answer, gaps, text } of cases) {
    await page.route(
      (url) => url.href.includes(answer),
      async (route) => {
        const response = await route.fetch();
        await route.fulfill({ response, json: { ...(await response.json()), ...gaps } });
      },
    );
    await open(path);
    await page.getByText(text, { exact: true }).waitFor();
  }
  await page.getByRole('button', { name: 'Editar mi información' }).click();
  await page.getByRole('textbox', { name: 'Mensaje de bienvenida' }).waitFor();
});
