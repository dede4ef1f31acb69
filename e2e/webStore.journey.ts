import sharp from 'sharp';
import { type Journey, journey } from './journey';
import { readCode } from './signInSteps';

/** Red above, blue below. */
const tallPicture = async () =>
  sharp({ create: { width: 400, height: 800, channels: 3, background: 'blue' } })
    .composite([
      {
        input: { create: { width: 400, height: 400, channels: 3, background: 'red' } },
        gravity: 'north',
      },
    ])
    .png()
    .toBuffer();

const openHerStore = async ({ page, open }: Journey) => {
  await open('/sales');
  await page.getByRole('button', { name: /Mi tienda personalizada/ }).click();
};

/** Follows the link that she would share, as a client does. */
const visitStore = async ({ page, context }: Journey) => {
  const opened = context.waitForEvent('page');
  await page.getByRole('link', { name: /^corvessa\.example\/tienda\// }).click();
  return opened;
};

journey('A member opens a store of her own, and a client finds it', async (app) => {
  const { page, signIn, fail, expectProblems } = app;
  // Neither she has a store yet, nor anybody her names.
  expectProblems(/answer 404: GET .*custom-store/);
  await signIn('sintienda@corvessa.example');
  await openHerStore(app);
  await page.getByRole('button', { name: 'Activar mi tienda personalizada' }).click();

  const next = page.getByRole('button', { name: 'Continuar' });
  const delivered = page.getByTestId('deliveryCheckboxID');
  await delivered.click();
  await next.click();
  await page.getByText('Debe seleccionar una de las opciones').waitFor();
  await page
    .getByText('Es necesario aceptar los términos de condiciones para continuar.')
    .waitFor();
  await delivered.click();
  await page.getByTestId('checkBoxID').click();
  await page.getByTestId('phone_check_ID').click();
  await next.click();
  await page.getByText('+60%').click();
  await next.click();

  // The name that she wishes belongs to somebody else.
  const name = page.getByLabel(/Nombre de la tienda/);
  expect(await name.inputValue()).toBe('ClaudiaInésRamírez');
  await name.fill('guadalupehernández');
  await page.getByText('Nombre no disponible').waitFor();
  await name.fill('Clau moda');
  await page.getByText('El nombre no puede contener espacios').waitFor();
  await name.fill('Clau/moda?');
  await page.getByText(/^El nombre no puede contener \/ /).waitFor();
  await name.fill('ClauÑmoda');
  await page.getByText('corvessa.example/tienda/ClauÑmoda').waitFor();

  await page.getByRole('button', { name: 'Seleccione' }).click();
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: 'Seleccionar desde galería' }).click();
  const buffer = await tallPicture();
  await (await chooser).setFiles({ name: 'yo.png', mimeType: 'image/png', buffer });
  const frame = await page.getByTestId('photoCropID').boundingBox();
  if (!frame) throw new Error('There is no picture to cut');
  const [x, y] = [frame.x + frame.width / 2, frame.y + 20];
  await page.mouse.move(x, y);
  await page.mouse.down();
  await page.mouse.move(x, y + frame.height, { steps: 4 });
  await page.mouse.up();
  await page.getByRole('button', { name: 'Usar foto' }).click();
  await page.getByText('Foto cargada correctamente').waitFor();
  await page.getByRole('dialog').waitFor({ state: 'detached' });

  // Blanks greet nobody.
  const greeting = page.getByLabel(/Mensaje de bienvenida/);
  await greeting.fill('  ');
  await next.click();
  await page.locator('textarea[aria-invalid="true"]:focus').waitFor();
  await greeting.fill('¡Hola! ¿Qué te consigo?');
  // One step back, and another one, lose nothing of all this.
  await page.goBack();
  await page.getByText('Paso 2').waitFor();
  await page.getByRole('button', { name: 'Volver, Activar tienda personalizada' }).click();
  await page.getByText('Paso 1').waitFor();
  await next.click();
  await next.click();
  await page.getByText('corvessa.example/tienda/ClauÑmoda').waitFor();
  expectProblems(/answer 500: POST .*custom-store/);
  await fail({ method: 'POST', path: '/v1/custom-store', status: 500 });
  await next.click();
  await page.getByText(/Ocurrió un error al crear la tienda/).waitFor();

  // What she has entered is still there.
  await page.getByRole('button', { name: /Mi tienda personalizada/ }).click();
  await page.getByRole('button', { name: 'Activar mi tienda personalizada' }).click();
  await page.getByTestId('checkBoxID').click();
  await next.click();
  await next.click();
  await page.getByText('Foto cargada correctamente').waitFor();
  await next.click();
  await page.getByText('¡Tienda creada con éxito!').waitFor();
  await page.getByRole('button', { name: /Mi tienda personalizada/ }).click();
  await page.getByRole('img', { name: 'Código QR de tienda' }).waitFor();

  const store = await visitStore(app);
  await store.getByText('¡Hola! ¿Qué te consigo?').waitFor();
  expect(await store.getByRole('link', { name: /^\d{10}$/ }).count()).toBe(0);
  const address = await store.locator('header img').getAttribute('src');
  const photo = await (await store.request.get(address ?? '')).body();
  const { width, height } = await sharp(photo).metadata();
  expect([width, height, (await sharp(photo).stats()).dominant]).toEqual([
    300,
    300,
    expect.objectContaining({ r: 248, b: 8 }),
  ]);
});

journey('What a member hides in her store is gone for her clients', async (app) => {
  const { page, signIn, fail, hold, expectProblems } = app;
  await signIn('member');
  await openHerStore(app);
  await page.getByTestId('editInformationID').click();
  await page.getByTestId('phone_check_ID').click();
  const message = page.getByLabel(/Mensaje de bienvenida/);
  await message.fill('');
  const save = page.getByRole('button', { name: 'Guardar' });

  expectProblems(/answer 500: PATCH .*custom-store/);
  await fail({ method: 'PATCH', path: '/v1/custom-store/*', status: 500 });
  await save.click();
  await page.getByText(/Ocurrió un error al actualizar los datos de la tienda/).waitFor();
  // What she chose is still there to be saved again.
  expect(await page.getByTestId('phone_check_ID').getAttribute('aria-checked')).toBe('false');

  const accept = await hold('PATCH', '/v1/custom-store/*');
  await save.click();
  // She doesn't wait, and looks at it again: the form has what she saved.
  await page.goBack();
  await page.getByTestId('editInformationID').click();
  await accept();
  await page.getByText('¡Datos actualizados con éxito!').waitFor();
  await message.waitFor();
  expect(await page.getByTestId('phone_check_ID').getAttribute('aria-checked')).toBe('false');
  await page.goBack();
  const store = await visitStore(app);
  // A greeting can be changed, not taken away.
  await store.getByText('¡Hola! Elige lo que más te guste').waitFor();
  await store.getByRole('link', { name: 'socia@corvessa.example' }).waitFor();
  expect(await store.getByRole('link', { name: /^\d{10}$/ }).count()).toBe(0);

  // Nor is her address gone for good: a code proves that it is still hers.
  const box = page.getByTestId('email_check_ID');
  const edit = async () => {
    await page.getByTestId('editInformationID').click();
    await box.waitFor();
  };
  await edit();
  await box.click();
  await save.click();
  await page.getByText('¡Datos actualizados con éxito!').waitFor();
  await edit();
  expect(await box.isDisabled()).toBe(true);
  await page.getByRole('button', { name: 'Editar', exact: true }).last().click();
  const field = page.getByRole('dialog').getByRole('textbox');
  await field.fill('Socia@corvessa.example');
  await field.press('Enter');
  await page.getByText('Puedes solicitar otro código').waitFor();
  await field.pressSequentially(await readCode(app));
  await page.getByRole('dialog').waitFor({ state: 'detached' });
  expect(await box.getAttribute('aria-checked')).toBe('true');
});
