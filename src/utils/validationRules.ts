import { MAX_PRODUCT_ID } from '@/config/buildSettings';
import { isOlderThan18, toLocalDate } from './dates';

/** What a field asks of its value. The form shows the first message that applies. */
export interface RuleSet {
  required?: string;
  minLength?: { value: number; message: string };
  maxLength?: { value: number; message: string };
  /** True for a valid value, else the message; false is invalid without one. */
  validate?: (value: string) => boolean | string;
}

export const EMAIL_REGEX = /^[A-Z0-9._%+-]+@[A-Z0-9.-]+\.[A-Z]{2,}$/i;
export const DIGITS_REGEX = /^\d+$/;
export const LETTERS_REGEX = /^[a-zñáéíóúü ]+$/i;
/** "12", "12-B", "12/14"; "S/N" for a house without one. */
export const ADDRESS_NUMBER_REGEX = /^[a-zA-Z0-9ñÑ]+(?:[-/][a-zA-Z0-9]+)*$/i;
export const AT_LEAST_ONE_ALPHANUMERICAL_REGEX = /^[a-zA-Z0-9ñÑ _.]{1,}$/i;
export const STREET_REGEX = /^[a-zA-Z0-9ñÑáéíóúöüÁÉÍÓÚÖÜ][A-Za-z0-9 _.ñÑáéíóúöüÁÉÍÓÚÖÜ]{1,}$/i;
/** For replacing; `test` would remember where it stopped. */
export const SYMBOLS_REGEX = /[!@#$%^&*(),.?":{}|<>-]/g;
const REDEEMCODE_REGEX = /^\d{8}$/;

const MAX_ID_LENGTH = 12;
const MAX_EMAIL_LENGTH = 100;

const INVALID_EMAIL = 'Por favor, ingresar un correo electrónico válido.';
const ONLY_NUMBERS = 'Por favor, ingresar sólo números.';

const atLeast = (value: number) => ({
  minLength: { value, message: `La cantidad mínima de caracteres es ${value}.` },
});
const atMost = (value: number) => ({
  maxLength: { value, message: `La cantidad máxima de caracteres es ${value}.` },
});
const matches = (pattern: RegExp, message: string) => (value: string) =>
  pattern.test(value) || message;
const isBlank = (value: string) => !value.trim();

export const emailVal: RuleSet = {
  required: 'Tu email es requerido.',
  ...atMost(MAX_EMAIL_LENGTH),
  validate: matches(EMAIL_REGEX, INVALID_EMAIL),
};

export const emailValNorRequired: RuleSet = {
  ...atMost(MAX_EMAIL_LENGTH),
  validate: (value) => !value || EMAIL_REGEX.test(value) || INVALID_EMAIL,
};

export const emailValidationNotRequiredfield = (isChecked = true): RuleSet => ({
  ...atMost(MAX_EMAIL_LENGTH),
  validate: (value) => !isChecked || EMAIL_REGEX.test(value) || INVALID_EMAIL,
});

export const emailConfirmValidation = (email: string): RuleSet => ({
  ...emailVal,
  // E-mail addresses don't tell capitals apart.
  validate: (value) =>
    value.toLowerCase() === email.toLowerCase() || 'El correo electrónico debe coincidir',
});

export const emailOrIdVal: RuleSet = {
  required: 'Tu email o ID socia es requerido.',
  validate: (value) =>
    DIGITS_REGEX.test(value)
      ? value.length <= MAX_ID_LENGTH || 'El ID de socia no puede tener mas de 12 caracteres.'
      : EMAIL_REGEX.test(value) ||
        'Por favor, ingresar un correo electrónico o número de socia válido.',
};

/** Whether the identifier field takes the text while it is typed. */
export const maxEmailOrIdVal = (text: string): boolean =>
  text.length <= (DIGITS_REGEX.test(text) ? MAX_ID_LENGTH : MAX_EMAIL_LENGTH);

export const passwordVal: RuleSet = {
  required: 'Tu contraseña es requerida.',
  minLength: { value: 8, message: 'La cantidad mínima de caracteres es de 8.' },
  maxLength: { value: 30, message: 'La cantidad máxima de caracteres es de 30.' },
};

export const passwordConfirm = (password: string): RuleSet => ({
  ...passwordVal,
  validate: (value) => value === password || 'Las contraseñas deben coincidir',
});

export const phoneLengthValidation: RuleSet = {
  required: 'Tu número de celular es requerido.',
  minLength: { value: 10, message: 'Tu número de celular esta incompleto.' },
  ...atMost(10),
};

export const catalogWelcomeMessageValidators: RuleSet = atMost(160);

const REQUIRED_FIELD = 'El campo es requerido';
export const noBlank: RuleSet = {
  required: REQUIRED_FIELD,
  validate: (value) => !isBlank(value) || REQUIRED_FIELD,
};

const INVALID_CODE = 'Por favor, ingresar un código válido.';
export const redeemCode = {
  code: {
    required: 'El Código de canje es requerido',
    maxLength: { value: 8, message: INVALID_CODE },
    validate: matches(REDEEMCODE_REGEX, INVALID_CODE),
  },
} satisfies Record<string, RuleSet>;

export const shoppingList = {
  create: {
    required: 'Agrega un nombre a tu lista para continuar',
    ...atLeast(1),
    ...atMost(30),
  },
} satisfies Record<string, RuleSet>;

const nameRules = (required: string, maxLength: number): RuleSet => ({
  required,
  ...atMost(maxLength),
  validate: (value) => {
    if (isBlank(value)) return required;
    return LETTERS_REGEX.test(value) || 'Por favor, ingresar sólo letras.';
  },
});

export const personalInfoValidators = {
  firstName: nameRules('Tu nombre es requerido.', 30),
  fatherLastName: nameRules('Tu apellido paterno es requerido.', 30),
  motherLastName: nameRules('Tu apellido materno es requerido.', 30),
  bothLastNames: nameRules('Tus apellidos son requeridos.', 60),
  birthDay: {
    required: 'Tu fecha de nacimiento es requerida.',
    validate: (value: string) => {
      const birthDate = toLocalDate(value);
      return (birthDate !== null && isOlderThan18(birthDate)) || 'Debes ser mayor de 18 años.';
    },
  },
  gender: {
    required: 'Tu género es requerido.',
    validate: (value: string) => Boolean(value),
  },
  phone: phoneLengthValidation,
  email: emailVal,
  emailConfirm: emailConfirmValidation,
  password: passwordVal,
  passwordConfirm,
  termsAndConditions: {
    required: 'Es necesario aceptar los términos de condiciones para continuar.',
  },
};

const INVALID_NUMBER = 'Por favor, ingresar un número válido, como 12, 12-B o S/N.';
export const addressValidators = {
  zipCode: {
    required: 'Tu código postal es requerido',
    minLength: { value: 5, message: 'Por favor ingresar un Código Postal de 5 caracteres' },
    ...atMost(5),
    validate: matches(DIGITS_REGEX, ONLY_NUMBERS),
  },
  street: {
    required: 'Tu calle es requerida',
    ...atLeast(2),
    ...atMost(100),
    validate: matches(
      STREET_REGEX,
      'Por favor, ingresar valores alfanuméricos: sólo letras, números y puntos.',
    ),
  },
  extNumber: {
    required: 'Tu número exterior es requerido',
    ...atLeast(1),
    ...atMost(5),
    validate: matches(ADDRESS_NUMBER_REGEX, INVALID_NUMBER),
  },
  intNumber: {
    ...atMost(4),
    validate: (value: string) =>
      isBlank(value) || value === '-' || ADDRESS_NUMBER_REGEX.test(value) || INVALID_NUMBER,
  },
  state: { required: 'Tu estado es requerido', ...atMost(50) },
  municipality: {
    required: 'Tu municicipio o alcaldía es requerido',
    ...atLeast(1),
    ...atMost(50),
  },
  colony: { required: 'Tu colonia es requerido', ...atMost(60) },
  city: { ...atLeast(1), ...atMost(40) },
  reference: { required: 'La referencia es requerida', ...atMost(100) },
} satisfies Record<string, RuleSet>;

/** An empty text counts as 0. */
export const numberValidation = (
  value: string,
  message = 'Ingresa un número válido',
): true | string => !Number.isNaN(Number(value)) || message;

/** The message, if the text is anything but digits. */
export const onlyNumbersNoBlanks = (text: string): string | undefined =>
  DIGITS_REGEX.test(text) ? undefined : ONLY_NUMBERS;

export const valueIsDefined = <Value>(value: Value): value is NonNullable<Value> =>
  value !== undefined && value !== null;

/** A product's number, as a form of products takes it. */
export const productIdRule = {
  required: 'Ingresa el ID',
  minLength: { value: 1, message: 'La cantidad mínima de dígitos es 1.' },
  maxLength: { value: 10, message: 'La cantidad máxima de dígitos es 10.' },
  validate: (value: string) => {
    if (Number(value) > Number(MAX_PRODUCT_ID))
      return `El ID no puede ser mayor a ${MAX_PRODUCT_ID}`;
    if (Number(value) < 1) return 'El ID no puede ser menor a 1';
    return numberValidation(value, 'Ingresa un ID válido');
  },
} satisfies RuleSet;

export const sizeSelectRule: RuleSet = { required: 'Selecciona una talla' };

/** What is wrong with a number of pieces. */
export const explainQuantity = (value: string): string | undefined => {
  if (Number(value) < 1) return 'La cantidad no puede ser menor a 1';
  if (Number(value) > 15) return 'La cantidad no puede ser mayor a 15';
};

export const quantityRule: RuleSet = {
  required: 'Ingresa la cantidad',
  minLength: { value: 1, message: 'La cantidad mínima de dígitos es 1.' },
  maxLength: { value: 2, message: 'La cantidad máxima de dígitos es 2.' },
  validate: (value) => explainQuantity(value) ?? numberValidation(value),
};
