import { contactModal } from '@/components/EditableContactField/contactModal';
import { PhoneNumberSteps } from '@/components/UpdatePhoneNumberModal/PhoneNumberSteps';

const texts = {
  title: 'Cambiar mi teléfono',
  field: 'Número de celular Mexicano *',
  codeTitle: 'Verifica tu teléfono celular',
  codeExplanation: 'Ingresa el código de 6 dígitos que enviamos a tu teléfono celular',
  codeSubmit: 'Verificar',
};

/** For the payment, where she finds that her number is wrong. */
export const ChangePhoneModal = contactModal('Cambiar mi teléfono', (props) => (
  <PhoneNumberSteps {...props} texts={texts} />
));
