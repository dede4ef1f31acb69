import type { Journey } from './journey';

// What a person types and presses on her way into an account.

export const press = ({ page }: Journey, name: string) =>
  page.getByRole('button', { name, exact: true }).click();

export const enter = async (app: Journey, identifier: string) => {
  await app.page
    .getByRole('textbox', { name: 'Ingresa ID Socia o Correo electrónico' })
    .fill(identifier);
  await press(app, 'Siguiente');
};

export const tryPassword = async (app: Journey, password: string) => {
  await app.page.getByRole('textbox', { name: 'Ingresar Contraseña' }).fill(password);
  await press(app, 'Siguiente');
};

export const choosePassword = async (app: Journey, password: string, button: string) => {
  for (const name of ['Ingresar Contraseña *', 'Ingresar Confirmar contraseña *']) {
    await app.page.getByRole('textbox', { name }).fill(password);
  }
  await press(app, button);
};

export const enterCode = async (app: Journey, code: string) => {
  await app.page.getByRole('textbox', { name: 'Ingresar código' }).fill(code);
  await press(app, 'Continuar');
};

/** As it arrived by e-mail or on her phone. */
export const readCode = async ({ control }: Journey): Promise<string> =>
  (await (await control('GET', 'codes')).json()).at(-1).code;
