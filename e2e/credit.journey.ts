import { buffer } from 'node:stream/consumers';
import { journey } from './journey';

journey('A member pays her overdue credit first, and copies with what', async (app) => {
  const { page, context, signIn, open, fail, expectProblems } = app;
  expectProblems(/answer 500: GET .*referencias/);
  await context.grantPermissions(['clipboard-read', 'clipboard-write']);
  await signIn('member');
  await open('/finavel');
  await page.getByText('$5,749.00').waitFor();
  const generate = page.getByRole('button', { name: 'Generar referencia de pago' }).last();
  await generate.click();

  const credit = (number: number) => page.getByRole('radiogroup', { name: String(number) });
  const settle = credit(700118).getByRole('radio', { name: /^Importe para liquidar/ });
  await credit(700105)
    .getByRole('radio', { name: /^Otra cantidad/ })
    .click();
  const amount = page.getByRole('textbox', { name: /monto/ });
  await amount.fill('335.99');
  expect(await settle.isDisabled()).toBe(true);
  await amount.fill('336');
  await credit(700118)
    .getByRole('radio', { name: /^Otra cantidad/ })
    .click();
  // Her balance there, of which less settles it.
  await amount.last().fill('930');
  await page.getByText('Puedes pagar hasta $902.1 de este crédito').waitFor();
  expect(await generate.isDisabled()).toBe(true);
  await settle.click();
  await page.getByText('Total a pagar: $1,238.1').waitFor();
  // What can't be chosen any more isn't promised either.
  await amount.fill('100');
  await page.getByText('Total a pagar: $100').waitFor();

  const confirm = page.getByRole('button', { name: 'Generar', exact: true });
  await fail({ method: 'GET', path: '/credit-service/api/cliente/referencias', status: 500 });
  await generate.click();
  await confirm.click();
  await page.getByText('Hubo un problema con la generación').waitFor();
  await page.getByRole('button', { name: 'Volver', exact: true }).click();
  await page.getByText('Total a pagar: $0').waitFor();

  await credit(700105)
    .getByRole('radio', { name: /^Pago mínimo/ })
    .click();
  await generate.click();
  await confirm.click();
  await page.getByText('Total a pagar: $336').waitFor();
  await page.getByRole('button', { name: 'Copiar 1482093' }).click();
  await page.getByText('¡Código copiado!').waitFor();
  expect(await page.evaluate(() => navigator.clipboard.readText())).toBe('1482093');
  const [picture] = await Promise.all([
    page.waitForEvent('download'),
    page.getByRole('button', { name: 'Compartir' }).click(),
  ]);
  expect((await buffer(await picture.createReadStream())).length).toBeGreaterThan(20_000);
  await page.getByRole('button', { name: 'Volver a mi resumen' }).click();
  await page.getByText('$5,749.00').waitFor();
});

journey(
  'Each list of credits leads to the others, and says when it could not be read',
  async (app) => {
    const { page, signIn, open, fail, expectProblems } = app;
    expectProblems(/answer 500: GET .*estado=liquidados/);
    await signIn('member');
    await open('/finavel');
    await page.getByText('Mis pagos realizados').click();
    await page.getByText('Importe de pago').first().waitFor();
    await fail({ method: 'GET', path: '/credit-service/api/cliente/creditos', status: 500 });
    await page.getByTestId('creditosLiquidadosID').click();
    await page.getByRole('button', { name: 'Intentar de nuevo' }).click();
    await page.getByText('Liquidado el').first().waitFor();
    // She comes back from paying: the list is read again, and below it what she owes.
    const readings = [/estado=liquidados/, /\/resumen/].map((url) => page.waitForRequest(url));
    await page.evaluate(() => dispatchEvent(new Event('online')));
    await Promise.all(readings);
    await page.goBack();
    await page.getByRole('heading', { name: 'Próximos pagos' }).waitFor();
  },
);
