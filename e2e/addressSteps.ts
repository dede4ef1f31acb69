import type { Locator, Page } from 'playwright-core';

/** Has a postal code looked up, and chooses the first of its neighbourhoods. */
export const findPlace = async (form: Locator | Page, zipCode: string) => {
  await form.getByLabel(/Código postal/).fill(zipCode);
  await form.getByRole('button', { name: 'Validar' }).click();
  await form.getByRole('button', { name: 'Colonia *' }).click();
  await form.getByTestId('formDropDownInputTestItemID').first().click();
};
