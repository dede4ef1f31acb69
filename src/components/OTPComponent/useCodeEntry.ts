import { useState } from 'react';
import type { CodeVerdict } from '@/state/otp/otpOperations';
import { useCodeTimer } from './useCodeTimer';

const WRONG = 'Código inválido';
const USED_UP = 'Este código ya no sirve. Solicita uno nuevo';

/** The code that she types, and what was said of it. After a refusal typing begins anew, as with a new code. */
export const useCodeEntry = () => {
  const timer = useCodeTimer();
  const [code, setCode] = useState('');
  const [refusal, setRefusal] = useState('');
  /** It was checked, and the answer got lost: if it was right, it has served. */
  const [unjudged, setUnjudged] = useState('');

  const change = (digits: string) => {
    setCode(digits);
    setRefusal('');
  };
  return {
    timer,
    code,
    refusal,
    change,
    clear: () => change(''),
    take: (verdict: CodeVerdict) => {
      if (verdict === 'unjudged') setUnjudged(code);
      if (verdict !== 'wrong') return;
      setCode((typed) => (typed === code ? '' : typed));
      setRefusal(code === unjudged ? USED_UP : WRONG);
      if (code === unjudged) timer.endTimer();
    },
  };
};
