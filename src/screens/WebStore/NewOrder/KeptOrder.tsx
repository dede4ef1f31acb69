import { useEffect, useEffectEvent } from 'react';
import { useFormContext, useFormState } from 'react-hook-form';
import { AppState } from 'react-native';
import type { CustomCartPaymentType } from '@/domain/clientOrders';
import { forgetData, getRecord, STORAGE_IDENTIFIERS, storeRecord } from '@/utils/storage';
import type { NewOrderValues } from './newOrderValues';

const { UNSENT_ORDER } = STORAGE_IDENTIFIERS;

interface KeptOrderProps {
  mayBePlaced: boolean;
  /** How the client pays, once she has chosen that. */
  paymentType?: CustomCartPaymentType;
  onChoosePayment: (type?: CustomCartPaymentType) => void;
}

type KeptValues = NewOrderValues & Pick<KeptOrderProps, 'paymentType'>;

/**
 * In the order's form: while she asks the client something in another app, the system may end this one.
 * What she has entered waits on the device until she opens the form again.
 */
export const KeptOrder = ({ mayBePlaced, paymentType, onChoosePayment }: KeptOrderProps) => {
  const { getValues, reset } = useFormContext<NewOrderValues>();
  const { isDirty } = useFormState();

  const giveBack = useEffectEvent(async () => {
    const kept = await getRecord<KeptValues>(UNSENT_ORDER);
    if (!kept) return;
    const { paymentType: chosen, ...values } = kept;
    reset(values, { keepDefaultValues: true });
    onChoosePayment(chosen);
    await forgetData(UNSENT_ORDER);
  });
  const keep = useEffectEvent(() => {
    if (isDirty && !mayBePlaced) void storeRecord(UNSENT_ORDER, { ...getValues(), paymentType });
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
