import type { Page } from 'playwright-core';
import { payOnWeb } from './checkoutSteps';
import { journey } from './journey';
import { press } from './signInSteps';

/** The form of products that are typed by their numbers. */
const rowsOf = (page: Page) => {
  const id = (row: number) => page.getByRole('textbox', { name: 'Ingresar ID' }).nth(row);
  const size = (row: number) => page.getByRole('button', { name: /^Ingresar Talla/ }).nth(row);
  const quantity = (row: number) =>
    page.getByRole('textbox', { name: 'Ingresar Cantidad' }).nth(row);
  return {
    id,
    size,
    quantity,
    add: () => page.getByRole('button', { name: 'Agregar otro producto' }).click(),
    remove: (row: number) =>
      page.getByRole('button', { name: 'Eliminar Producto' }).nth(row).click(),
    choose: async (row: number, label: string) => {
      await size(row).click();
      const sheet = page.getByRole('dialog', { name: 'Seleccionar talla' });
      await sheet.getByRole('radio', { name: label, exact: true }).click();
      await sheet.waitFor({ state: 'detached' });
    },
    /** What stands in the fields, row by row. */
    read: async () => {
      const rows: string[][] = [];
      await id(0).waitFor();
      const count = await page.getByRole('textbox', { name: 'Ingresar ID' }).count();
      for (let row = 0; row < count; row++) {
        const label = (await size(row).getAttribute('aria-label')) ?? '';
        rows.push([
          await id(row).inputValue(),
          label.replace('Ingresar Talla', '').trim(),
          await quantity(row).inputValue(),
        ]);
      }
      return rows;
    },
  };
};

const bagOf = async (page: Page) => {
  await page.waitForURL('/cart');
  await page.getByText('Total:').waitFor();
  const text = await page.locator('body').innerText();
  return [...text.matchAll(/ID: (\d+)[\s\S]*?Talla: (\S+)[\s\S]*?(\d\d)\n/g)].map(
    ([, ...line]) => line,
  );
};

journey('A member types a whole list of products into her bag', async (app) => {
  const { page, fail, expectProblems } = app;
  await app.signIn('member');
  await app.open();
  await page.getByRole('button', { name: 'Perfil' }).click();
  await page.getByRole('button', { name: 'Multipedido' }).click();
  const rows = rowsOf(page);
  const toBag = page.getByRole('button', { name: 'Agregar a bolsa' });

  // She types faster than the answers come, changes her mind, and removes a row above the others.
  await fail({ method: 'GET', path: '/v1/products-full/412306', delay: 2500 });
  await rows.id(0).fill('412306');
  await rows.add();
  await page.keyboard.type('412380');
  await rows.add();
  await rows.id(2).fill('412306');
  await page.waitForTimeout(1000);
  await rows.id(0).fill('412343');
  await rows.add();
  await rows.id(3).fill('412417');
  await rows.remove(1);
  await rows.choose(0, '24');
  await rows.quantity(0).fill('2');
  await rows.choose(1, '23.5');
  await rows.quantity(1).fill('1');
  await rows.choose(2, '23');
  // One piece stands there already: what she types takes its place.
  await rows.quantity(2).click();
  await page.waitForFunction("getSelection().toString() === '1'");
  await page.keyboard.type('3');
  await page.waitForTimeout(2000);
  expect(await rows.read()).toEqual([
    ['412343', '24', '2'],
    ['412306', '23.5', '1'],
    ['412417', '23', '3'],
  ]);

  // Another number takes its size along.
  await rows.id(1).fill('412');
  await toBag.click();
  expect((await rows.read())[1]).toEqual(['412', '', '']);
  expect(await rows.size(1).isDisabled()).toBe(true);
  // Only the number can be mended: it says that nothing was added.
  expect(await rows.id(1).getAttribute('aria-invalid')).toBe('true');
  await rows.id(1).fill('412306');
  // A size is missing now: in a long list she is taken to it.
  await rows.size(1).click({ trial: true });
  await toBag.click();
  expect(await page.locator(':focus').getAttribute('aria-label')).toBe('Ingresar Talla');
  // One piece is what a row asks for unless she says more.
  await rows.choose(1, '24.5');

  // Two rows ask for too many of one size, though each alone looks right.
  await rows.add();
  await toBag.click();
  await page.getByText('Escribe el ID del producto o elimina el renglón vacío.').waitFor();
  await rows.id(3).fill('412417');
  await rows.choose(3, '23');
  await rows.quantity(3).fill('13');
  await toBag.click();
  await page.getByText('No se pueden agregar mas de 15 items del mismo producto.').waitFor();
  const marks = [0, 1, 2, 3].map((row) => rows.quantity(row).getAttribute('aria-invalid'));
  expect((await Promise.all(marks)).map((mark) => mark === 'true')).toEqual([
    false,
    false,
    true,
    true,
  ]);
  await rows.remove(3);

  // The bag refuses one: only that one is tried again.
  expectProblems(/answer 500: POST .*\/items$/);
  await fail({ method: 'POST', path: '/v1/carts/*', status: 500 });
  await toBag.click();
  await page.getByText(/^No pudimos agregar: .*, talla 24\. Lo demás/).waitFor();
  expect(await rows.read()).toEqual([['412343', '24', '2']]);
  await toBag.click();
  expect((await bagOf(page)).sort()).toEqual([
    ['412306', '24.5', '01'],
    ['412343', '24', '02'],
    ['412417', '23', '03'],
  ]);
});

journey('What a shopping list refuses is all that is saved again', async (app) => {
  const { page, fail, expectProblems } = app;
  await app.signIn('member');
  await app.open();
  await page.getByRole('button', { name: 'Perfil' }).click();
  await page.getByRole('button', { name: 'Multipedido' }).click();
  const rows = rowsOf(page);
  for (const [row, id] of ['412306', '412343'].entries()) {
    if (row > 0) await rows.add();
    await rows.id(row).fill(id);
    await rows.choose(row, '24');
    await rows.quantity(row).fill('3');
  }
  const toList = page.getByRole('button', { name: 'Agregar productos a lista de compras' });
  const sheet = page.getByRole('dialog', { name: 'Selecciona una lista' });
  const save = async () => {
    await toList.click();
    await sheet.getByRole('button', { name: 'Guardar' }).click();
    await sheet.waitFor({ state: 'detached' });
  };

  expectProblems(/answer 500: POST .*\/items$/);
  await fail({ method: 'POST', path: '/v1/shopping-lists/701/items', status: 500, delay: 1500 });
  await save();
  // Until the list has answered, nothing can be sent to it once more.
  expect(await toList.isDisabled()).toBe(true);
  await rows.id(1).waitFor({ state: 'detached' });
  expect(await rows.read()).toEqual([['412306', '24', '3']]);
  await save();
  await page.getByRole('button', { name: 'Agregar a bolsa', disabled: false }).waitFor();

  // Everything is saved: neither would it be saved again, nor is she asked before she leaves.
  expect(await rows.read()).toEqual([['', '', '']]);
  await page.goBack();
  await page.waitForURL('/Profile');
  await page.goBack();
  await page.getByRole('tab', { name: 'Tiendas' }).click();
  await page.getByRole('button', { name: 'Mi lista de compras' }).click();
  await page.getByRole('button', { name: 'Ver lista' }).click();
  await page.getByText('Total productos en lista').waitFor();
  const list = await page.locator('body').innerText();
  const saved = [...list.matchAll(/ID: (4123(?:06|43))[\s\S]*?Talla: 24\n[\s\S]*?(\d\d)\n/g)];
  expect(saved.map(([, ...line]) => line).sort()).toEqual([
    ['412306', '03'],
    ['412343', '03'],
  ]);
});

journey('Somebody reports what a store didn’t have, and has it sent home', async (app) => {
  const { page, fail, expectProblems } = app;
  await app.signIn('customer');
  await app.open('/negados_en_tienda/5');
  const rows = rowsOf(page);
  await rows.id(0).fill('412306');
  await rows.choose(0, '25.5');
  const question = page.getByRole('dialog', { name: 'Disponibilidad del producto' });
  await question.getByText(/agotado en tu tienda Tlalnepantla, pero está disponible/).waitFor();
  await question.getByRole('button', { name: 'Cerrar' }).click();
  await question.waitFor({ state: 'detached' });
  await page.getByText('Su producto 412306 fue retirado del reporte').waitFor();
  expect(await rows.read()).toEqual([['', '', '']]);

  // Half a number has no sizes to choose from: it is what she has to mend.
  await rows.id(0).fill('412');
  await page.getByRole('button', { name: 'Continuar' }).click();
  await page.locator('[aria-label="Ingresar ID"][aria-invalid="true"]').waitFor();
  await rows.id(0).fill('412306');
  await rows.choose(0, '25.5');
  await question.getByRole('button', { name: 'Agregar' }).click();
  await question.waitFor({ state: 'detached' });
  await rows.quantity(0).fill('16');
  await page.getByRole('button', { name: 'Continuar' }).click();
  await page.getByText('La cantidad no puede ser mayor a 15').waitFor();
  await rows.quantity(0).fill('2');

  // What couldn't be registered is no success, and nothing of it counts twice.
  expectProblems(/answer 500: GET .*stores=29$/);
  await fail({ method: 'GET', path: '/v1/inventories', delay: 1 });
  await fail({ method: 'GET', path: '/v1/inventories', status: 500 });
  await page.getByRole('button', { name: 'Continuar' }).click();
  await page.getByText('No pudimos registrar tu reporte. Inténtalo de nuevo.').waitFor();
  await page.getByRole('button', { name: 'Continuar' }).click();
  await page.getByRole('dialog').getByText('412306').waitFor();
  // Only members can pay at a till what is sent home.
  await page
    .getByRole('dialog')
    .getByText(/podrás pagar en línea$/)
    .waitFor();
  const { logs } = await (await app.control('GET', 'records')).json();
  const reports = JSON.stringify(logs).split('Reporte de negados en tienda').length - 1;
  expect(reports).toBe(1);

  await page.getByRole('dialog').getByRole('button', { name: 'Agregar a bolsa' }).click();
  expect(await bagOf(page)).toEqual([['412306', '25.5', '02']]);
});

journey('A member writes down a client’s order once, as it stands in the form', async (app) => {
  const { page, fail, expectProblems } = app;
  await app.signIn('member');
  await app.open('/sales');
  await page.getByText('Tienda personalizada').click();
  await page.getByText('Órdenes de clientes').click();
  await page.getByRole('button', { name: 'Registrar nuevo pedido' }).click();
  const rows = rowsOf(page);
  const register = page.getByRole('button', { name: 'Registrar pedido', exact: true });
  const cash = page.getByRole('radio', { name: 'Pago contado' });

  // What she leaves stays behind, whatever is still on its way.
  await rows.id(0).fill('412343');
  await rows.choose(0, '24');
  await fail({ method: 'GET', path: '/v1/products-full/412343', delay: 2500 });
  await rows.quantity(0).fill('5');
  await page.waitForTimeout(1300);
  for (const wayOut of [
    page.getByRole('button', { name: 'Volver, Registrar pedido' }),
    page.getByRole('tab', { name: 'Vender' }),
  ]) {
    await wayOut.click();
    await page.getByRole('button', { name: 'Quedarme' }).click();
  }
  await page.goBack();
  await page.getByRole('button', { name: 'Salir' }).click();
  await page.getByRole('button', { name: 'Registrar nuevo pedido' }).click();
  expect(await rows.read()).toEqual([['', '', '']]);

  // Known without a surname, which nobody else may lack.
  await page.getByRole('button', { name: 'Tía Mary' }).click();
  await rows.id(0).fill('412306');
  await rows.choose(0, '23.5');
  await rows.quantity(0).fill('1');
  await rows.add();
  await rows.id(1).fill('412417');
  await rows.choose(1, '23');
  await rows.quantity(1).fill('2');
  await cash.waitFor();
  await page.waitForTimeout(1500);

  // While a change is being written she removes the row above, and registers at once.
  await fail({ method: 'GET', path: '/v1/products-full/412417', delay: 1500 });
  await rows.quantity(1).fill('3');
  await page.waitForTimeout(1200);
  await rows.remove(0);
  await page.getByText('Su producto 412306 fue retirado de la orden').waitFor();
  expect(await rows.read()).toEqual([['412417', '23', '3']]);

  // Nothing is placed at a total that she hasn't seen.
  await cash.filter({ hasText: 'Total $' }).waitFor();
  const before = (await cash.textContent()) ?? '';
  await rows.quantity(0).fill('4');
  await register.click();
  await cash.filter({ hasText: 'Total $', hasNotText: before }).waitFor();

  // The order is placed, and nobody hears of it.
  expectProblems(/no answer .*checkout|answer 409: POST .*checkout/);
  await fail({ method: 'POST', path: '/v1/custom-cart/*', lost: true });
  await register.click();
  await page.getByText('Pedido registrado con éxito.').waitFor();
  await page.getByRole('button', { name: 'Ir a mis órdenes' }).click();
  await page.getByText('Ver detalle').first().click();
  await page.getByText('ID: 412417').waitFor();
  await page.getByRole('tab', { name: 'Por comprar 4' }).waitFor();
  expect(await page.getByText('ID: 412306').count()).toBe(0);
  await page.goBack();
  await page.goBack();
  await page.waitForURL('/Sales/SociaStore');
});

journey('The way back from what she ordered so leads home, past her profile', async (app) => {
  const { page } = app;
  await app.signIn('member');
  await app.open();
  await page.getByRole('button', { name: 'Perfil' }).click();
  await page.getByRole('button', { name: 'Multipedido' }).click();
  const rows = rowsOf(page);
  await rows.id(0).fill('412306');
  await rows.choose(0, '23.5');
  await rows.quantity(0).fill('1');
  await press(app, 'Agregar a bolsa');
  await press(app, 'Pagar | Apartar');
  await press(app, 'Continuar con esta dirección');
  await press(app, 'Continuar con la revisión del pedido');
  await press(app, 'Pagar');
  await payOnWeb(app, /4242/);
  await page.getByText('Tu pedido ha sido confirmado con éxito').waitFor();
  await page.goBack();
  await page.getByText('Compra por categoría').waitFor();
  expect(new URL(page.url()).pathname).toBe('/');
});
