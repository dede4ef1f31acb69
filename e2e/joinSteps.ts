import type { Journey } from './journey';
import { press, readCode } from './signInSteps';

// What somebody types who joins as a member.

export const newMember = { email: 'ana@correo.mx', password: 'secreta12' };

export const tellContact = async (app: Journey) => {
  const { page } = app;
  await page.getByRole('textbox', { name: 'Ingresar Correo electrónico *' }).fill(newMember.email);
  await page.getByRole('textbox', { name: 'Ingresar Número de celular *' }).click();
  // As phones fill it in.
  await page.keyboard.insertText('55 1234 5678');
  await press(app, 'Continuar');
  await page.getByText('Código enviado').waitFor();
  // The boxes wait for it.
  await page.keyboard.type(await readCode(app));
  await press(app, 'Continuar');
};

export const tellPassword = async ({ page }: Journey, password: string) => {
  await page.getByRole('textbox', { name: 'Ingresar Crear contraseña *' }).fill(password);
  await page.getByRole('textbox', { name: 'Ingresar Reingrese la contraseña *' }).fill(password);
};

export const tellPerson = async (app: Journey) => {
  const { page } = app;
  await page.getByRole('textbox', { name: 'Ingresar Nombre *' }).fill('Ana');
  await page.getByRole('textbox', { name: 'Ingresar Apellido paterno *' }).fill('Ruiz');
  await page.getByRole('textbox', { name: 'Ingresar Apellido materno *' }).fill('Sosa');
  await press(app, 'Género *');
  await press(app, 'Femenino');
  await press(app, 'Día');
  await page.getByRole('spinbutton', { name: 'Año' }).focus();
  await page.keyboard.type('1992');
  await press(app, 'Aceptar');
  await page.getByRole('dialog').waitFor({ state: 'detached' });
  await tellPassword(app, newMember.password);
  await page.getByRole('checkbox').click();
  await press(app, 'Continuar');
};
