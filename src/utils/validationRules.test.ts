import { getValidPhoneFormat, removeCountryNumber } from './phoneNumbers';
import {
  addressValidators,
  emailConfirmValidation,
  emailOrIdVal,
  emailValidationNotRequiredfield,
  emailValNorRequired,
  maxEmailOrIdVal,
  noBlank,
  numberValidation,
  onlyNumbersNoBlanks,
  personalInfoValidators,
  type RuleSet,
} from './validationRules';

const NOT_A_NUMBER = 'Por favor, ingresar un número válido, como 12, 12-B o S/N.';
const NOT_AN_EMAIL = 'Por favor, ingresar un correo electrónico válido.';
const { firstName, birthDay } = personalInfoValidators;
const { extNumber, intNumber, street, zipCode } = addressValidators;

test.each<[string, RuleSet, string, true | string]>([
  ['member id', emailOrIdVal, '123456789012', true],
  [
    'member id',
    emailOrIdVal,
    '1234567890123',
    'El ID de socia no puede tener mas de 12 caracteres.',
  ],
  ['identifier', emailOrIdVal, 'ana@correo.mx', true],
  [
    'identifier',
    emailOrIdVal,
    'ana',
    'Por favor, ingresar un correo electrónico o número de socia válido.',
  ],
  ['optional e-mail', emailValNorRequired, '', true],
  ['optional e-mail', emailValNorRequired, 'ana@', NOT_AN_EMAIL],
  ['chosen e-mail', emailValidationNotRequiredfield(), '', NOT_AN_EMAIL],
  ['unchosen e-mail', emailValidationNotRequiredfield(false), 'ana@', true],
  [
    'repeated e-mail',
    emailConfirmValidation('a@b.mx'),
    'a@c.mx',
    'El correo electrónico debe coincidir',
  ],
  ['repeated e-mail', emailConfirmValidation('Ana@b.mx'), 'ana@B.mx', true],
  ['name', firstName, 'María ARGÜELLES Núñez', true],
  ['name', firstName, '  ', 'Tu nombre es requerido.'],
  ['name', firstName, 'R2D2', 'Por favor, ingresar sólo letras.'],
  ['text', noBlank, '  ', 'El campo es requerido'],
  ['birth date', birthDay, '2001-02-03', true],
  ['birth date', birthDay, '2001-02-30', 'Debes ser mayor de 18 años.'],
  ['outer number', extNumber, '12-B', true],
  ['outer number', extNumber, '12/14', true],
  ['outer number', extNumber, 'S/N', true],
  ['outer number', extNumber, '12 B', NOT_A_NUMBER],
  ['inner number', intNumber, '', true],
  ['inner number', intNumber, '-', true],
  ['inner number', intNumber, '#3', NOT_A_NUMBER],
  ['street', street, 'Av. Héroes 5', true],
  [
    'street',
    street,
    'Av. Héroes #5',
    'Por favor, ingresar valores alfanuméricos: sólo letras, números y puntos.',
  ],
  ['postal code', zipCode, '4510A', 'Por favor, ingresar sólo números.'],
])('%s: %#', (_field, rules, value, result) => {
  expect(rules.validate?.(value)).toBe(result);
});

test('the identifier field stops growing at its limits', () => {
  const texts = ['', '1'.repeat(12), '1'.repeat(13), 'a'.repeat(100), 'a'.repeat(101)];
  expect(texts.map(maxEmailOrIdVal)).toEqual([true, true, false, true, false]);
});

test('numbers', () => {
  expect(numberValidation('')).toBe(true);
  expect(numberValidation('12a', 'Ingresa un ID válido')).toBe('Ingresa un ID válido');
  expect(onlyNumbersNoBlanks('45100')).toBeUndefined();
  expect(onlyNumbersNoBlanks(' ')).toBe('Por favor, ingresar sólo números.');
});

test.each([
  ['5512345678', '525512345678', '5512345678'],
  ['525512345678', '525512345678', '5512345678'],
  ['+525512345678', '525512345678', '5512345678'],
  ['+52 55 1234 5678', '525512345678', '5512345678'],
  ['5212345678', '525212345678', '5212345678'],
])('phone %s is sent as %s and shown as %s', (phone, sent, shown) => {
  expect(getValidPhoneFormat(phone)).toBe(sent);
  expect(removeCountryNumber(phone)).toBe(shown);
});

test('what is no phone number shows as an empty field', () => {
  expect(['', '0', 'sin número', null].map(removeCountryNumber)).toEqual(['', '', '', '']);
});
