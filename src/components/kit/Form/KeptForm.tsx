import { useEffect, useEffectEvent, useRef } from 'react';
import { type FieldValues, useFormContext, useFormState } from 'react-hook-form';
import { AppState } from 'react-native';
import { deviceStorage } from '@/platform/storage';
import { DAY_MS } from '@/utils/dates';
import { forgetData, getRecord, storeRecord } from '@/utils/storage';
import { isAnythingHeld } from '@/utils/useHeldPage';

interface KeptFormProps<Choice> {
  /** Where it waits on the device. */
  storageKey: string;
  /**
   * It is on its way, or may have arrived: given back, it would be sent twice. Without it, that holds
   * while the form submits.
   */
  mayBeSent?: boolean;
  /** It is being sent in parts: what surely hasn't arrived yet. */
  unsent?: FieldValues;
  /** What she has chosen beside the fields; it is kept, also where she has touched none of them. */
  choice?: Choice;
  onGiveBack?: (choice?: Choice) => void;
}

interface Kept<Choice> {
  /** What she has entered: the rest may have changed when she comes back. */
  values: FieldValues;
  choice?: Choice;
  keptAt: number;
  /** Signing out would have asked her first. */
  isHeld: boolean;
}

const isFresh = ({ keptAt }: Kept<unknown>) => Date.now() - keptAt < DAY_MS;

/** Whether signing out asks, as it did before the system ended the app. */
export const isAnythingKept = async (): Promise<boolean> => {
  const keys = await deviceStorage.keys().catch(() => []);
  const records = await Promise.all(keys.map((key) => getRecord<Kept<unknown>>(key)));
  return records.some((record) => record?.isHeld && isFresh(record));
};

/**
 * In a form: while she asks a client something in another app, the system may end this one. What she has
 * entered waits on the device until she opens the form again. After a day, she begins anew.
 */
export const KeptForm = <Choice,>({
  storageKey,
  mayBeSent: mayHaveArrived,
  unsent,
  choice,
  onGiveBack,
}: KeptFormProps<Choice>) => {
  const { getValues, reset } = useFormContext();
  const { isDirty, isSubmitting, defaultValues } = useFormState();
  const mayBeSent = mayHaveArrived ?? isSubmitting;

  const giveBack = useEffectEvent(async () => {
    const kept = await getRecord<Kept<Choice>>(storageKey);
    if (!kept) return;
    if (isFresh(kept)) {
      reset({ ...getValues(), ...kept.values }, { keepDefaultValues: true });
      onGiveBack?.(kept.choice);
    }
    await forgetData(storageKey);
  });
  const keep = useEffectEvent(() => {
    const values = unsent ?? getValues();
    if (mayBeSent || !(isDirty || choice)) return;
    keepValues(storageKey, findEntered(values, defaultValues), choice);
  });
  const forget = useEffectEvent(() => void forgetData(storageKey));

  const isAway = useRef(false);
  useEffect(() => {
    if (isAway.current && unsent) keep();
  }, [unsent]);
  // She may have left the app just as she sent it.
  useEffect(() => {
    if (mayBeSent) forget();
  }, [mayBeSent]);
  useEffect(() => {
    void giveBack();
    const app = AppState.addEventListener('change', (state) => {
      isAway.current = state === 'background';
      if (isAway.current) keep();
      else if (state === 'active') forget();
    });
    return () => app.remove();
  }, []);
  return null;
};

/** For a form that she has finished, while what it belongs to isn't: it waits for its KeptForm all the same. */
export const keepValues = <Choice,>(
  storageKey: string,
  values: FieldValues,
  choice?: Choice,
): void => {
  const kept: Kept<Choice> = { values, choice, keptAt: Date.now(), isHeld: isAnythingHeld() };
  void storeRecord(storageKey, kept);
};

/** The values that differ from those before. */
export const findEntered = (values: FieldValues, before: FieldValues = {}): FieldValues =>
  Object.fromEntries(
    Object.entries(values).filter(
      ([name, value]) => JSON.stringify(value) !== JSON.stringify(before[name]),
    ),
  );
