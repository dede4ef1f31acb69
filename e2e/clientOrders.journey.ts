import type { Page } from 'playwright-core';
import { type Journey, journey } from './journey';

const openOrders = async ({ page, open, signIn }: Journey) => {
  await signIn('member');
  await open('/sales');
  await page.getByText('Tienda personalizada').click();
  await page.getByText('Órdenes de clientes').click();
  await page.getByText('Ver detalle').first().waitFor();
};

/** A client fills her bag in the member's web store. */
const receiveOrder = async ({ page }: Journey, skus: string[]) => {
  const answer = await page.request.post(
    `/tienda/${encodeURIComponent('guadalupehernández')}/pedidos`,
    {
      data: {
        ...{ first_name: 'Nora', last_name: 'Paz', phone: '5511112222', notes: '' },
        items: skus.map((sku) => ({ sku, qty: 1 })),
      },
    },
  );
  expect(answer.status()).toBe(201);
};

/** The newest comes first. */
const openOrder = async (page: Page, place: number) => {
  // The page of another order may still be on its way out.
  await page.getByText('Seleccionar todos').waitFor({ state: 'hidden' });
  await page.getByText('Ver detalle').nth(place).click();
  await page.getByText('Seleccionar todos').waitFor();
};

const tab = (page: Page, name: string) => page.getByRole('tab', { name });

journey('A member buys what her clients have ordered', async (app) => {
  const { page, fail, hold } = app;
  await receiveOrder(app, ['41230647', '42562662']);
  await openOrders(app);

  // Nothing can follow a first page that is late: it would be lost when that comes.
  await fail({ method: 'GET', path: '/v1/custom-cart', delay: 1000 });
  const isFirst = Promise.race([
    page.waitForResponse(/status=CREATED.*current_page=0/).then(() => true),
    page.waitForRequest(/status=CREATED.*current_page=1/).then(() => false),
  ]);
  await page.getByRole('button', { name: 'Mostrar todos' }).click();
  await page.getByRole('radio', { name: 'Con productos por comprar' }).click();
  await page.getByRole('button', { name: 'Cerrar' }).click();
  expect(await isFirst).toBe(true);
  await openOrder(page, 0);

  // She leaves right after changing quantities. They are sent together, and the answer comes while
  // another order is open.
  await page.getByRole('checkbox', { name: 'Seleccionar todos' }).click();
  const more = page.getByRole('button', { name: 'Agregar', exact: true });
  await more.first().click();
  await more.first().click();
  await more.last().click();
  const sent = page.waitForRequest((request) => request.method() === 'PATCH');
  const save = await hold('PATCH', '/v1/custom-cart/*');
  await page.goBack();
  expect((await sent).postDataJSON()).toMatchObject([{ qty: 3 }, { qty: 2 }]);
  await openOrder(page, 1);
  await save();
  await page.getByText('¡Producto actualizado con éxito!').waitFor();
  expect(await page.getByText('Tenis casual Amapola').count()).toBe(0);
  await page.goBack();
  await openOrder(page, 0);
  await tab(page, 'Por comprar 5').waitFor();

  // What goes into her bag is still to buy, until she says that she has it.
  await page.getByRole('checkbox', { name: 'Seleccionar todos' }).click();
  await more.first().click();
  await tab(page, 'Por comprar 6').waitFor();
  await page.getByRole('button', { name: 'Agregar a mi bolsa' }).click();
  await page.getByText('Ver bolsa (6)').waitFor();
  await page.getByText('Seguir Comprando').click();
  // Tomorrow she wouldn't know it, and buy it twice.
  await page
    .getByText(/^En tu bolsa, en total: \d$/)
    .first()
    .waitFor();
  // What is in it isn't selected any more: it would go in again with the next one.
  await page.getByRole('checkbox', { name: /Seleccionar Tenis/ }).click();
  // The change of a quantity that still waits doesn't undo this.
  await more.click();
  await page.getByRole('button', { name: 'Marcar como comprado' }).click();
  await page.getByText('¡Productos marcados como comprados con éxito!').waitFor();
  await tab(page, 'Comprados 5').waitFor();
  await page.waitForTimeout(2500);
  await tab(page, 'Por comprar 2').click();
  const dress = page.getByRole('checkbox', { name: /Seleccionar Vestido/ });
  await dress.click();
  await page.getByRole('button', { name: 'Eliminar de la orden' }).click();
  await page.getByText(/en tu bolsa se queda/).waitFor();
  await page.getByText('Cancelar').click();

  // One of them was wrong after all.
  await tab(page, 'Comprados 5').click();
  await page.getByRole('button', { name: 'Editar Productos' }).click();
  const editing = page.getByRole('dialog', { name: 'Editar Productos' });
  // Which one was it? Back from its page, she is where she was.
  await editing.getByRole('button', { name: 'Tenis Casual Amapola', exact: true }).click();
  await page.getByText('ID 412306').click();
  await page.goBack();
  await editing.getByRole('button', { name: /^Eliminar Tenis/ }).click();
  await page
    .getByRole('dialog', { name: 'Eliminar productos' })
    .getByRole('button', { name: 'Eliminar productos' })
    .click();
  await editing.waitFor({ state: 'detached' });
  await page.getByText('Aún no has comprado productos de esta orden').waitFor();

  // Pieces that she takes away leave the order, whatever becomes of the others: she is asked first.
  await tab(page, 'Por comprar 2').click();
  const fewer = page.getByRole('button', { name: 'Remover' });
  await fewer.click();
  await page.getByRole('button', { name: 'Cancelar' }).click();
  await page.getByText('02', { exact: true }).waitFor();
  await fewer.click();
  await page.getByRole('button', { name: 'Sí, quitarlas' }).click();
  await page.getByRole('button', { name: 'Marcar como comprado' }).click();
  await tab(page, 'Comprados 1').waitFor();
});

journey('A member keeps account of what a client pays', async (app) => {
  const { page, fail, hold, expectProblems } = app;
  await openOrders(app);
  await openOrder(page, 0);
  await tab(page, 'Pagos').click();
  const payment = (title: string) =>
    page.getByTestId('paymentItemID').filter({ hasText: `${title} |` });
  const amountOf = async (title: string) =>
    (await payment(title).getByText(/^\$/).textContent()) ?? '';
  const planned = await amountOf('1 º pago');

  const enter = async (title: string, amount: string) => {
    await payment(title).getByRole('button', { name: 'Editar', exact: true }).click();
    const sheet = page.getByRole('dialog', { name: 'Editar importe' });
    await sheet.getByRole('textbox').fill(amount);
    await sheet.getByRole('button', { name: 'Cerrar' }).click();
    await sheet.waitFor({ state: 'detached' });
  };

  // An empty field is no amount; another amount counts once she has received it.
  await enter('1 º pago', '');
  expect(await amountOf('1 º pago')).toBe(planned);
  await enter('1 º pago', '80.50');
  expect(await amountOf('1 º pago')).toBe('$80.5');
  await payment('1 º pago').getByRole('checkbox').click();
  await tab(page, 'Pagos 1').waitFor();
  await page.getByText('Recibido$80.5').waitFor();

  // The answer for one payment comes while she enters the next.
  const note = await hold('PATCH', '/v1/custom-cart/payments/*');
  await payment('2 º pago').getByRole('checkbox').click();
  await payment('3 º pago').getByRole('button', { name: 'Editar', exact: true }).click();
  const amount = page.getByRole('dialog', { name: 'Editar importe' }).getByRole('textbox');
  await amount.fill('70');
  await note();
  await tab(page, 'Pagos 2').waitFor();
  await page.waitForLoadState('networkidle');
  expect(await amount.inputValue()).toBe('70');
  await amount.press('Enter');
  await amount.waitFor({ state: 'detached' });
  expect(await amountOf('3 º pago')).toBe('$70');

  // Refused, it stays as it was.
  expectProblems(/answer 500: PATCH .*\/paid$/);
  await fail({ method: 'PATCH', path: '/v1/custom-cart/payments/*', status: 500 });
  // The toast may be gone before the sheet is.
  const refusal = page.getByText(/^Ocurrió un error al actualizar/).waitFor();
  await Promise.all([refusal, enter('1 º pago', '100')]);
  expect(await amountOf('1 º pago')).toBe('$80.5');

  // The day that she picks is the day that she reads.
  await payment('1 º pago').getByRole('button', { name: 'Editar fecha' }).click();
  const picker = page.getByRole('dialog', { name: 'Editar fecha' });
  await picker.getByRole('spinbutton', { name: 'Año' }).press('ArrowUp');
  await picker.getByRole('spinbutton', { name: 'Día' }).press('Home');
  await picker.getByRole('button', { name: 'Aceptar' }).click();
  await payment('1 º pago')
    .getByText(/\| 1 de /)
    .waitFor();

  // With everything bought, only what her client owes leads her back there.
  await tab(page, 'Por comprar').click();
  await page.getByRole('checkbox', { name: 'Seleccionar todos' }).click();
  await page.getByRole('button', { name: 'Marcar como comprado' }).click();
  await page.getByText('Eliminar orden').waitFor();
  await page.goBack();
  await page.getByTestId('orderListItemID').first().getByText('Por recibir').waitFor();
});

journey('No order gets lost as others leave the list and come in', async (app) => {
  const { page } = app;
  await openOrders(app);
  const more = page.getByText('Ver detalle');

  // One that is bought and one that is cancelled go.
  await more.nth(4).click();
  await page.getByText('Eliminar orden').click();
  const question = page.getByRole('dialog', { name: 'Eliminar orden' });
  await question.getByRole('button', { name: 'Eliminar orden' }).click();
  await page.getByText('¡Orden eliminada con éxito!').waitFor();
  await openOrder(page, 0);
  await tab(page, 'Pagos').click();
  // For a moment a second tap beside it counts as the first. The driver would pull the panels away to get past.
  await page.waitForTimeout(400);
  await page.getByRole('checkbox', { name: 'Recibido: Enganche' }).click();
  await tab(page, 'Pagos 1').waitFor();
  await tab(page, 'Por comprar').click();
  await page.getByRole('checkbox', { name: 'Seleccionar todos' }).click();
  await page.getByRole('button', { name: 'Eliminar de la orden' }).click();
  // With the order goes what she knows of her client's money.
  await page.getByText(/Tu cliente ya te pagó \$200:/).waitFor();
  await page.getByRole('button', { name: 'Eliminar productos' }).click();
  await page.getByText('¡Productos eliminados con éxito!').waitFor();
  await page.goBack();

  // One has come in while she was away.
  await receiveOrder(app, ['41230646', '41230647']);
  await page.evaluate(() => dispatchEvent(new Event('online')));
  await page.getByText('Nora Paz').waitFor();

  const all = Array.from({ length: 28 }, (_, at) => String(300_528 - at));
  const left = all.filter((number) => !['300527', '300523'].includes(number));
  const numbers = new Set<string>();
  for (let looks = 0; numbers.size < left.length && looks < 60; looks++) {
    for (const number of await page.getByText(/^3005\d\d$/).allTextContents()) numbers.add(number);
    await more.last().scrollIntoViewIfNeeded();
    await page.waitForTimeout(300);
  }
  expect([...numbers]).toEqual(left);

  // Two sizes of a shoe look alike.
  await more.first().click();
  await page
    .getByRole('button', { name: /^Eliminar Tenis/ })
    .last()
    .click();
  await page.getByText(/Elegiste Tenis casual Amapola, talla 23\.5, color BLANCO\.$/).waitFor();
});

journey('What is sold out is not marked as bought after the rest was', async (app) => {
  const { page, expectProblems } = app;
  await receiveOrder(app, ['41230647', '41271348']);
  await openOrders(app);
  await openOrder(page, 0);
  await page.getByRole('checkbox', { name: 'Seleccionar todos' }).click();
  expectProblems(/answer 400: POST .*\/items$/);
  await page.getByRole('button', { name: 'Agregar', exact: true }).first().click();
  await page.getByRole('button', { name: 'Agregar a mi bolsa' }).click();
  const told = page.getByText(/^No pudimos agregar: Tenis casual Roble, talla 24\. Lo demás/);
  await told.first().waitFor();
  // That the quantity was saved doesn't cover it.
  await page.waitForTimeout(2000);
  expect(await told.first().isVisible()).toBe(true);
  await page.getByText('Seguir Comprando').click();
  await page.getByRole('button', { name: 'Marcar como comprado', disabled: true }).waitFor();

  // Nor does it cover what the app itself refuses at once.
  await page.getByRole('checkbox', { name: 'Seleccionar Tenis casual Amapola' }).click();
  const more = page.getByRole('button', { name: 'Agregar', exact: true }).first();
  for (let piece = 0; piece < 14; piece++) await more.click();
  await page.getByRole('button', { name: 'Agregar a mi bolsa' }).click();
  const refused = page.getByText(/^No se pueden agregar mas de 15 items/);
  await refused.first().waitFor();
  await page.waitForTimeout(1000);
  expect(await refused.first().isVisible()).toBe(true);
});

journey('A page of orders that fails is asked for again by her alone', async (app) => {
  const { page, fail, expectProblems } = app;
  expectProblems(/answer 503: GET .*current_page=1/);
  await openOrders(app);
  await fail({ method: 'GET', path: '/v1/custom-cart', status: 503, times: 1 });
  await page.getByText('Ver detalle').last().scrollIntoViewIfNeeded();
  await page.getByText('Cargar más órdenes').click();
  await page.getByText('Ver detalle').nth(10).waitFor();
});
