import { useEffect, useEffectEvent } from 'react';
import { useFormContext, useFormState } from 'react-hook-form';
import { AppState } from 'react-native';
import { forgetData, getRecord, STORAGE_IDENTIFIERS, storeRecord } from '@/utils/storage';
import type { NewOrderValues } from './newOrderValues';

const { UNSENT_ORDER } = STORAGE_IDENTIFIERS;

/**
 * In the order's form: while she asks the client something in another app, the system may end this one.
 * What she has entered waits on the device until she opens the form again.
 */
export const KeptOrder = ({ mayBePlaced }: { mayBePlaced: boolean }) => {
  const { getValues, reset } = useFormContext<NewOrderValues>();
  const { isDirty } = useFormState();

  const giveBack = useEffectEvent(async () => {
    const kept = await getRecord<NewOrderValues>(UNSENT_ORDER);
    if (!kept) return;
    reset(kept, { keepDefaultValues: true });
    await forgetData(UNSENT_ORDER);
  });
  const keep = useEffectEvent(() => {
    if (isDirty && !mayBePlaced) void storeRecord(UNSENT_ORDER, getValues());
  });

  // She may have left the app just as she placed it: given back, it would be placed twice.
  useEffect(() => {
    if (mayBePlaced) void forgetData(UNSENT_ORDER);
  }, [mayBePlaced]);
  useEffect(() => {
    void giveBack();
    const app = AppState.addEventListener('change', (state) => {
      if (state === 'background') keep();
      else if (state === 'active') void forgetData(UNSENT_ORDER);
    });
    return () => app.remove();
  }, []);
  return null;
};
