import { openGallery } from './gallery';
import { type Journey, journey } from './journey';
import { readCode } from './signInSteps';

const sentBy = ({ page }: Journey, form: string) => page.getByRole('status', { name: form });

journey('A form says what is missing, and Enter sends it once all is right', async (app) => {
  await openGallery(app, 'forms');
  const { page } = app;
  await page.getByRole('textbox', { name: 'Ingresar Nombre *' }).press('Enter');
  await page.getByText('Tu nombre es requerido.').waitFor();
  await page.getByText('Tu contraseña es requerida.').waitFor();
  expect(await sentBy(app, 'Cuenta').textContent()).toBe('');

  // Keyboards add blanks after what they suggest.
  await page.getByRole('textbox', { name: 'Ingresar Nombre *' }).fill('Ana ');
  const email = page.getByRole('textbox', { name: 'Ingresar Correo electrónico *' });
  await email.first().fill('ana@correo.mx ');
  // Filled or not, a field is called after what it asks for.
  await email.first().and(page.locator('[value="ana@correo.mx"]')).waitFor();
  const password = page.getByRole('textbox', { name: 'Ingresar Contraseña *' });
  await password.fill('secreta12');
  await page.getByRole('button', { name: 'Mostrar contraseña' }).click();
  expect(await page.locator('[aria-label*="secreta"]').count()).toBe(0);
  await password.press('Enter');
  const account = sentBy(app, 'Cuenta');
  await account.getByText('"password":"secreta12","state":"Jalisco"').waitFor();
  await account.getByText('"Ana"').waitFor();
});

journey('A person’s data reach the form as the backend wants them', async (app) => {
  await openGallery(app, 'forms');
  const { page } = app;
  await page.locator('input[value="5512345678"]').first().fill('+52 1 (33) 9876-5432');

  await page.getByRole('button', { name: 'Día' }).click();
  const wheel = (name: string) => page.getByRole('spinbutton', { name });
  await wheel('Año').focus();
  await page.keyboard.type('1992');
  await wheel('Mes').press('Home');
  await wheel('Día').press('End');
  // There is no 31 February.
  await wheel('Mes').press('ArrowDown');
  await page.getByRole('button', { name: 'Aceptar' }).click();

  await page.getByRole('button', { name: 'Género *' }).click();
  await page.getByRole('button', { name: 'Femenino' }).click();
  await page.getByText('Acepto los').click();
  await page.getByRole('button', { name: 'Continuar' }).nth(1).click();
  await sentBy(app, 'Persona')
    .getByText('{"phone":"3398765432","dob":"1992-02-29","gender":"Femenino","terms":true}')
    .waitFor();
});

journey('A client without a telephone doesn’t get the last one’s', async (app) => {
  await openGallery(app, 'forms');
  const { page } = app;
  const phone = (name: string) =>
    page.getByText(`Teléfono de ${name}`).locator('..').getByRole('textbox');
  const next = page.getByRole('button', { name: 'Otra clienta' });
  expect(await phone('Rosa').inputValue()).toBe('5512345678');
  await next.click();
  expect(await phone('Lucía').inputValue()).toBe('');
  await next.click();
  // The form takes a number in once it is drawn.
  await page.waitForFunction(
    (input) => input instanceof HTMLInputElement && input.value === '5512345678',
    await phone('Rosa').elementHandle(),
  );
});

journey('A code counts as it stands, and another one can be had after a minute', async (app) => {
  app.expectProblems(/400: GET .*\/otps\/phones/);
  await app.page.clock.install();
  await openGallery(app, 'forms');
  const { page } = app;
  await page.getByRole('button', { name: 'Enviar código' }).click();
  await page.getByText('Código enviado').waitFor();
  await page.getByText('Puedes solicitar otro código en 60 segundos').waitFor();
  // The phone slept meanwhile.
  await page.clock.fastForward(20_000);
  await page.getByText(/código en (39|40) segundos/).waitFor();
  await page.clock.fastForward(60_000);
  await page.getByText('Solicitar nuevo código').click();
  await page.getByText('Código enviado').waitFor();

  const code = await readCode(app);
  const boxes = page.getByRole('textbox', { name: 'Ingresar código', exact: true });
  const save = page.getByRole('button', { name: 'Guardar' });
  await boxes.fill(code);
  await boxes.press('Backspace');
  expect(await save.isDisabled()).toBe(true);
  await boxes.press(code.endsWith('1') ? '2' : '1');
  await save.click();
  await page.getByText('Código inválido').waitFor();
  // Typed, not filled in: the refused digits would keep it out.
  await boxes.pressSequentially(code);
  await save.click();
  await page.getByText('Código aceptado').waitFor();
  // What was said of the wrong one doesn't stand over what follows.
  const refusal = page.getByText('Ocurrió un problema, vuelva a intentarlo más tarde');
  await refusal.waitFor({ state: 'detached', timeout: 1000 });
});

journey('A new number or e-mail shows only once the account has it', async (app) => {
  app.expectProblems(/500: PATCH|404: POST .*\/customers\/email$|400: GET .*\/email\/validation/);
  await app.signIn('member');
  await openGallery(app, 'forms');
  const { page } = app;
  const edit = page.getByRole('button', { name: 'Editar', exact: true });
  const dialog = page.getByRole('dialog');
  const field = dialog.getByRole('textbox');
  const number = page.getByTestId('telephoneTestID').first();
  await page.locator('input[value="socia@corvessa.example"]').waitFor();
  const before = await number.inputValue();

  const changeNumber = async () => {
    await edit.first().click();
    await field.fill('5599991111');
    await field.press('Enter');
    await dialog.getByText('por SMS al número 5599991111').waitFor();
    await field.fill(await readCode(app));
    await field.press('Enter');
    await dialog.waitFor({ state: 'detached' });
  };
  await app.fail({ method: 'PATCH', path: '/v1/customers/*', status: 500, times: 1 });
  await changeNumber();
  await page.getByRole('alert').filter({ hasText: 'Ocurrió un problema' }).waitFor();
  expect(await number.inputValue()).toBe(before);
  await changeNumber();
  await page.locator('input[value="5599991111"]').waitFor();

  await edit.nth(1).click();
  await field.fill('Nueva@correo.mx');
  await dialog.getByRole('button', { name: 'Continuar' }).click();
  await dialog.getByText('Puedes solicitar otro código').waitFor();
  await field.fill('000000');
  await dialog.getByText('OTP Incorrecto').first().waitFor();
  await field.pressSequentially(await readCode(app));
  await page.locator('input[value="nueva@correo.mx"]').waitFor();
});

journey('An address opens with its postal code, and closes when that changes', async (app) => {
  app.expectProblems(/404: GET .*\/addresses/);
  await openGallery(app, 'forms');
  const form = app.page.getByTestId('address-form');
  const zipCode = form.getByTestId('zipCodeTestID');
  const send = form.getByRole('button', { name: 'Continuar' });
  const typed = { street: 'Av. Juárez', externalNumber: '123 B ', telephone: '5512345678' };

  await zipCode.fill('0600');
  await zipCode.press('Enter');
  await form.getByText('Por favor ingresar un Código Postal de 5 caracteres').waitFor();
  await zipCode.fill('00000');
  await zipCode.press('Enter');
  await form.getByText('No encontramos este código postal.').waitFor();
  expect(await send.isDisabled()).toBe(true);

  await zipCode.fill('06000');
  await form.getByRole('button', { name: 'Validar' }).click();
  await form.locator('input[value="Cuauhtémoc"]').waitFor();
  for (const [name, text] of Object.entries(typed)) {
    await form.getByTestId(`${name}TestID`).fill(text);
  }
  await form.getByRole('textbox', { name: 'Ingresar Referencia *' }).fill('Portón azul');
  await form.getByRole('button', { name: 'Colonia *' }).click();
  await form.getByRole('button', { name: 'La Esperanza' }).click();

  await zipCode.fill('0600');
  expect(await send.isDisabled()).toBe(true);
  expect(await form.getByTestId('stateTestID').inputValue()).toBe('');
  // Pasted with the blank before it.
  await zipCode.fill(' 06000');
  await zipCode.press('Enter');
  await form.locator('input[value="Cuauhtémoc"]').waitFor();
  await send.click();
  await sentBy(app, 'Dirección').getByText('"colony":"La Esperanza"').waitFor();
});
