import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CODE_LENGTH, CodeBoxes } from '@/components/kit/CodeBoxes/CodeBoxes';
import { Text } from '@/components/kit/Text/Text';
import { ResendCode } from '@/components/OTPComponent/ResendCode';
import { useCodeTimer } from '@/components/OTPComponent/useCodeTimer';
import { Colors } from '@/theme/colors';

interface EmailOTPComponentProps {
  onRequestCode: () => void;
  /** Called as soon as the sixth digit stands. */
  onCodeFilled: (code: string) => void;
  /** Any text but the empty one shows that the code was wrong. */
  error?: string;
  /** It was checked, and nobody knows whether it was right: then it has served. */
  isUnjudged?: boolean;
}

export const EmailOTPComponent = ({
  onRequestCode,
  onCodeFilled,
  error = '',
  isUnjudged = false,
}: EmailOTPComponentProps) => {
  const timer = useCodeTimer();
  const [code, setCode] = useState('');

  const beginAnew = useEffectEvent(() => {
    setCode('');
    if (isUnjudged) timer.endTimer();
  });
  useEffect(() => {
    if (error || isUnjudged) beginAnew();
  }, [error, isUnjudged]);

  const change = (digits: string) => {
    setCode(digits);
    if (digits.length === CODE_LENGTH && digits !== code) onCodeFilled(digits);
  };

  return (
    <View>
      <CodeBoxes value={code} onChange={change} isInvalid={Boolean(error)} autoFocus />
      {error && (
        <Text category="b5" role="alert" style={styles.error}>
          OTP Incorrecto
        </Text>
      )}
      <View style={styles.resend}>
        {!timer.codeSent && (
          <ResendCode
            {...timer}
            onRequest={() => {
              setCode('');
              onRequestCode();
              timer.restartTimer();
            }}
          />
        )}
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  error: { marginTop: 8, textAlign: 'center', color: Colors.BRAND_RED_500 },
  resend: { minHeight: 24, marginTop: 16 },
});
