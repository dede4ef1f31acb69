import { contactModal } from '@/components/EditableContactField/contactModal';
import { PhoneNumberSteps } from './PhoneNumberSteps';

const texts = {
  title: 'Mi número',
  explanation: 'Ingresa tu celular de contacto, recibirás un código de confirmación',
  submit: 'Guardar',
  codeTitle: 'Verificar tu número',
  codeExplanation: 'Ingresa el código de 6 digitos que enviamos por SMS al número',
};

/** Changes a mobile number once a code has proven that it is hers. */
export const UpdatePhoneNumberModal = contactModal('Cambiar mi número', (props) => (
  <PhoneNumberSteps {...props} texts={texts} />
));
