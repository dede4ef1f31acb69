import { useSelector } from 'react-redux';
import { Text } from '@/components/kit/Text/Text';
import { selectForgotPass } from '@/state/forgotPass/forgotPassSelectors';

interface RecoveryContactProps {
  /** What stands before an e-mail address. */
  email: string;
  /** What stands before a phone number. */
  number: string;
}

/** Where the instructions for a new password go. */
export const RecoveryContact = ({ email, number }: RecoveryContactProps) => {
  const { correo, number: phone } = useSelector(selectForgotPass);
  if (Boolean(correo) === Boolean(phone)) return null;
  return (
    <Text category="b3" testID={correo ? 'emailView' : 'numberView'}>
      {correo ? email : number} <Text category="b4">{correo ?? phone}</Text>
    </Text>
  );
};
