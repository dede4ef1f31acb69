import { useEffect, useEffectEvent } from 'react';
import { type FieldValues, useFormContext, useFormState } from 'react-hook-form';
import { AppState } from 'react-native';
import { forgetData, getRecord, storeRecord } from '@/utils/storage';

interface KeptFormProps<Choice> {
  /** Where it waits on the device. */
  storageKey: string;
  /**
   * It is on its way, or may have arrived: given back, it would be sent twice. Without it, that holds
   * while the form submits.
   */
  mayBeSent?: boolean;
  /** What she has chosen beside the fields. */
  choice?: Choice;
  /** The choice is worth keeping, also where she has touched no field. */
  isChosen?: boolean;
  onGiveBack?: (choice?: Choice) => void;
}

interface Kept<Choice> {
  values: FieldValues;
  choice?: Choice;
}

/**
 * In a form: while she asks a client something in another app, or takes a picture, the system may end this
 * one. What she has entered waits on the device until she opens the form again.
 */
export const KeptForm = <Choice,>({
  storageKey,
  mayBeSent: mayHaveArrived,
  choice,
  isChosen = false,
  onGiveBack,
}: KeptFormProps<Choice>) => {
  const { getValues, reset } = useFormContext();
  const { isDirty, isSubmitting } = useFormState();
  const mayBeSent = mayHaveArrived ?? isSubmitting;

  const giveBack = useEffectEvent(async () => {
    const kept = await getRecord<Kept<Choice>>(storageKey);
    if (!kept) return;
    // Another page may have kept it, which doesn't ask for all that this one knows already.
    reset({ ...getValues(), ...kept.values }, { keepDefaultValues: true });
    onGiveBack?.(kept.choice);
    await forgetData(storageKey);
  });
  const keep = useEffectEvent(() => {
    if ((isDirty || isChosen) && !mayBeSent) {
      void storeRecord(storageKey, { values: getValues(), choice });
    }
  });
  const forget = useEffectEvent(() => void forgetData(storageKey));

  // She may have left the app just as she sent it.
  useEffect(() => {
    if (mayBeSent) forget();
  }, [mayBeSent]);
  useEffect(() => {
    void giveBack();
    const app = AppState.addEventListener('change', (state) => {
      if (state === 'background') keep();
      else if (state === 'active') forget();
    });
    return () => app.remove();
  }, []);
  return null;
};
