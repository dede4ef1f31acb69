import { useDispatch, useSelector } from 'react-redux';
import { Screen } from '@/components/kit/Screen/Screen';
import { CodeVerification } from '@/screens/Auth/CodeVerification/CodeVerification';
import { selectChoosenValidation } from '@/state/login/loginSelectors';
import { resetOTPState } from '@/state/otp/otpSlice';
import type { AppDispatch } from '@/state/store';

/** The second step, where a code was sent. */
export const Verification = ({ onContinue }: { onContinue: (step: number) => void }) => {
  const dispatch = useDispatch<AppDispatch>();
  const method = useSelector(selectChoosenValidation);
  return (
    <Screen>
      <CodeVerification
        type={method?.type === 'phone' ? 'phone' : 'email'}
        value={method?.value}
        onReturn={() => {
          onContinue(0);
          dispatch(resetOTPState());
        }}
        onSubmit={() => onContinue(2)}
      />
    </Screen>
  );
};
