import { findPlace } from './addressSteps';
import { journey } from './journey';

journey('A member keeps her clients, and where they receive what they buy', async (app) => {
  const { page, open, signIn, fail, expectProblems } = app;
  await signIn('member');
  await open('/sales');
  await page.getByRole('button', { name: 'Mis clientes' }).click();
  const search = page.getByPlaceholder('Buscar por nombre o teléfono');
  await search.fill('LUPITA SANCHEZ');
  const found = page.getByRole('link', { name: /de envío/ });
  await page.getByRole('link', { name: /Lupita Sánchez/ }).waitFor();
  // Clients that arrive after the text are all drawn once before the search holds.
  await found.nth(1).waitFor({ state: 'detached' });
  expect(await found.count()).toBe(1);

  await page.getByRole('button', { name: 'Agregar cliente' }).click();
  const adding = page.getByRole('dialog', { name: 'Nuevo cliente' });
  await adding.getByLabel(/Nombre/).fill('Teresa');
  await adding.getByLabel(/Apellido/).fill('Luna');
  await adding.getByLabel(/Número celular/).fill('5512349876');
  // Refused, she stays in the form.
  expectProblems(/answer 500: POST .*(\/address|\/v1\/contacts)$/);
  await fail({ method: 'POST', path: '/v1/contacts', status: 500 });
  await adding.getByRole('button', { name: 'Continuar' }).click();
  await page.getByText('Se produjo un problema al intentar agregar el nuevo cliente').waitFor();
  expect(await adding.getByLabel(/Nombre/).inputValue()).toBe('Teresa');
  // An impatient finger makes one client, not two.
  await adding.getByRole('button', { name: 'Continuar' }).dblclick();
  await page.getByText('¡Cliente agregado correctamente!').waitFor();
  await search.fill('teresa');
  await page.getByRole('link', { name: /Teresa Luna/ }).click();

  // Her own data can be changed without losing what is not in the form.
  await page.getByRole('button', { name: 'Editar cliente' }).click();
  const editing = page.getByRole('dialog', { name: 'Editar cliente' });
  await editing.getByRole('textbox').first().fill('Tere');
  await editing.getByRole('button', { name: 'Editar' }).click();
  await page.getByText('Tere Luna').waitFor();

  // A refused address stays in the form; the next try adds it to her, and to nobody new.
  await page.getByRole('button', { name: 'Agregar dirección' }).click();
  const address = page.getByRole('dialog', { name: 'Añadir nueva dirección' });
  await findPlace(address, '06000');
  await address.getByLabel(/Calle/).fill('Madero');
  await address.getByLabel(/Número exterior/).fill('7');
  await address.getByLabel(/Número interior/).fill('4');
  await fail({ method: 'POST', path: '/v1/contacts/*', status: 500 });
  await address.getByRole('button', { name: 'Guardar nueva dirección' }).click();
  await page.getByText('No se pudo agregar o editar la dirección').waitFor();
  expect(await address.getByLabel(/Calle/).inputValue()).toBe('Madero');
  await address.getByRole('button', { name: 'Guardar nueva dirección' }).click();
  await page.getByText(/^Madero No\. ?7 Int\. ?4, Col\. /).waitFor();
  await address.waitFor({ state: 'detached' });

  // She has moved into a house.
  await page.getByTestId('addressEditPressID').click();
  const moved = page.getByRole('dialog');
  await moved.getByLabel(/Número interior/).fill('');
  await moved.getByRole('button', { name: 'Guardar' }).click();
  await page.getByText(/^Madero No\. ?7, Col\. /).waitFor();

  // Nothing is lost with the sheet, so the way back leads out of her details, also while it goes.
  await page.goBack();
  await search.fill('luna');
  await page.getByRole('link', { name: /1 Dirección de envío/ }).waitFor();
  expect(await page.getByRole('link', { name: /Luna/ }).count()).toBe(1);
});
