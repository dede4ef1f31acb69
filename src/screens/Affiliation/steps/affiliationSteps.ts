// The steps of every way to become a member, or a customer. What has no title isn't counted.

interface Step {
  title: string;
  /** Counted from 0. */
  stepNumber: number;
}

const inOrder = <Name extends string>(titles: Record<Name, string>) =>
  Object.fromEntries(
    Object.entries(titles).map(([name, title], stepNumber) => [name, { title, stepNumber }]),
  ) as Record<Name, Step>;

export const affiliationOnboardingSteps = inOrder({
  contactInformation: 'Datos de contacto',
  verification: 'Verificación',
  personalData: 'Datos personales',
  address: 'Dirección',
  catalogs: 'Catálogos',
  payment: 'Pago',
  confirmation: '',
});

export const affiliationRenewOnboardingSteps = inOrder({
  personalData: 'Datos personales',
  catalogs: 'Paquetes de vigencia',
  payment: 'Pago',
  confirmation: '',
});

export const convertToSociaOnboardingSteps = inOrder({
  contactInformation: 'Datos de contacto',
  catalogs: 'Catálogos',
  payment: 'Pago',
  confirmation: '',
});

export const registerUserStepsTitles = ['Datos Personales', 'Dirección'];

export const titlesOf = (steps: Record<string, Step>): string[] =>
  Object.values(steps)
    .map(({ title }) => title)
    .filter((title) => title !== '');
