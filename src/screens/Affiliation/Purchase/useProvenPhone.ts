import { useState } from 'react';
import { useDispatch } from 'react-redux';
import { savePhoneNumber } from '@/components/UpdatePhoneNumberModal/PhoneNumberSteps';
import type { AppDispatch } from '@/state/store';
import { removeCountryNumber } from '@/utils/phoneNumbers';

export type ProvenPhone = ReturnType<typeof useProvenPhone>;

/** Her number, if she has proven in this flow that it is hers. A new one is saved to her account. */
export const useProvenPhone = () => {
  const dispatch = useDispatch<AppDispatch>();
  const [proven, setProven] = useState<string>();
  const [isSaving, setSaving] = useState(false);
  return {
    isSaving,
    isProven: (number?: string) =>
      proven !== undefined && removeCountryNumber(proven) === removeCountryNumber(number),
    setProven,
    change: async (number: string) => {
      setSaving(true);
      if (await dispatch(savePhoneNumber(number))) setProven(number);
      setSaving(false);
    },
  };
};
