import { journey } from './journey';
import { press } from './signInSteps';

journey('A member keeps her addresses and those of her clients', async (app) => {
  const { page, open, control, signIn, fail, expectProblems } = app;
  await control('PUT', 'remote-config', { ship_order_customer_house_feature: true });
  await signIn('member');
  await open();
  await press(app, 'Perfil');
  await page.getByText('Direcciones de envío').click();
  const edits = page.getByTestId('addressEditPressID');
  const sheet = page.getByRole('dialog');

  // What was refused is still in the form, and saved once however often she taps.
  await press(app, 'Añadir una nueva dirección');
  await sheet.getByLabel(/Código postal/).fill('76000');
  await sheet.getByRole('button', { name: 'Validar' }).click();
  await sheet.getByRole('button', { name: 'Colonia *' }).click();
  await page.getByRole('button', { name: 'San Andrés' }).click();
  await sheet.getByLabel(/Calle/).fill('Corregidora');
  await sheet.getByLabel(/Número exterior/).fill('95');
  await sheet.getByTestId('telephoneTestID').fill('4421234567');
  await sheet.getByLabel(/Referencia/).fill('Portón azul');
  await sheet.getByTestId('defaultAddress').click();
  const path = '/v1/customers/100001/addresses';
  expectProblems(/answer 500: PUT .*\/addresses$/);
  await fail({ method: 'PUT', path, status: 500 });
  const save = sheet.getByRole('button', { name: 'Guardar nueva dirección' });
  await save.click();
  await page.getByText('No se pudo agregar una nueva dirección').first().waitFor();
  // The browser sends it again by itself when the connection breaks off.
  await fail({ method: 'PUT', path, lost: true });
  await save.dblclick();
  await sheet.waitFor({ state: 'detached' });
  await page.getByText(/^Corregidora No\.95/).waitFor();
  expect(await edits.count()).toBe(4);
  expect(await page.getByText('Dirección por defecto').count()).toBe(1);

  // Her neighbourhood is hers again, unless another postal code has none of that name.
  await edits.last().click();
  await sheet.locator('input[value="San Andrés"]').waitFor();
  await sheet.getByLabel(/Código postal/).fill('44100');
  await sheet.getByRole('button', { name: 'Validar' }).click();
  await sheet.locator('input[value="Jalisco"]').waitFor();
  expect(await sheet.getByTestId('selectColonyTestID').inputValue()).toBe('');
  await press(app, 'Eliminar dirección');
  await press(app, 'Eliminar');
  await sheet.waitFor({ state: 'detached' });
  expect(await edits.count()).toBe(3);

  // Whoever picks the wrong client first doesn't give the right one her telephone.
  expectProblems(/answer 500: GET .*\/contacts\/search/);
  await fail({ method: 'GET', path: '/v1/contacts/search', status: 500 });
  await page.getByRole('tab', { name: 'De mis clientes' }).click();
  await page.getByText('No pudimos cargar').waitFor();
  await press(app, 'Añadir una nueva dirección');
  // Nobody says that she has no such client while her clients couldn't be loaded.
  await sheet.getByPlaceholder('Buscar por nombre de cliente').fill('Lupita');
  await sheet.getByRole('button', { name: 'Intentar de nuevo' }).click();
  for (const name of ['Lupita Sánchez', 'Chelo Barrera', 'Yolanda Ochoa']) {
    await sheet.getByPlaceholder('Buscar por nombre de cliente').fill(name);
    await sheet.getByRole('button', { name, exact: true }).click();
  }
  const phone = await sheet.getByTestId('telephoneTestID').inputValue();
  await page.goBack();
  await sheet.waitFor({ state: 'detached' });
  await open('/sales');
  await press(app, 'Mis clientes');
  await page.getByRole('link', { name: new RegExp(`Yolanda Ochoa.*${phone}`) }).waitFor();
});
