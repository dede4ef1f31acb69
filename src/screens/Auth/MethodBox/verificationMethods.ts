import type { UserAuthStatusResult } from '@/domain/authentication';

export type VerificationMethod = UserAuthStatusResult['validations'][number];
type CodeMethod = VerificationMethod & { type: 'email' | 'phone' };

/** Methods that send no code ask questions. */
export const sendsCode = (method: VerificationMethod): method is CodeMethod =>
  method.type === 'email' || method.type === 'phone';

const questions = {
  method: 'Preguntas de seguridad',
  message:
    'Si tu información de contacto no está actualizada o es incorrecta, puedes responder 5 preguntas relacionadas a tus transacciones como socia de Corvessa',
};

const codes = {
  email: {
    method: 'Correo electrónico',
    message: 'Recibirás un correo con las instrucciones',
  },
  phone: {
    method: 'Teléfono celular',
    message: 'Recibirás un mensaje SMS con las instrucciones',
  },
};

/** What a box says of a way to prove who she is. */
export const describeMethod = (method: VerificationMethod) => ({
  ...(sendsCode(method) ? codes[method.type] : questions),
  ...method,
});
