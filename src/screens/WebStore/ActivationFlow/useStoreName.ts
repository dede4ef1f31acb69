import { useState } from 'react';
import { explainFailure } from '@/services/connection';
import { getUserStore } from '@/services/customerService';
import { showToastError } from '@/utils/toast';
import { useLatest } from '@/utils/useLatest';
import { usePause } from '@/utils/usePause';
import type { RuleSet } from '@/utils/validationRules';

const PAUSE_MS = 1000;
const TAKEN = 'Nombre no disponible';

/** What any name must be. It is the last part of an address, which ends or goes elsewhere at such signs. */
const explainForm = (name: string): string | undefined => {
  if (/\s/.test(name)) return 'El nombre no puede contener espacios';
  if (/[/\\?#%]/.test(name)) return 'El nombre no puede contener / \\ ? # %';
  return /^\.{1,2}$/.test(name) ? TAKEN : undefined;
};

/** The name of her store, and whether another member has it. */
export const useStoreName = () => {
  const [checked, setChecked] = useState<{ name: string; isFree: boolean }>();
  const [isChecking, setChecking] = useState(false);
  const checks = useLatest();
  const pause = usePause(PAUSE_MS);

  const check = async (name: string, onFailure?: (error: unknown) => void) => {
    const isLatest = checks.begin();
    setChecking(true);
    try {
      const isFree = (await getUserStore(name)) === null;
      if (!isLatest()) return false;
      setChecked({ name, isFree });
      setChecking(false);
      return isFree;
    } catch (error) {
      if (!isLatest()) return false;
      setChecking(false);
      onFailure?.(error);
      return false;
    }
  };

  const rules: RuleSet = {
    required: 'El nombre de tu tienda es requerido',
    validate: (name) =>
      (checked?.name === name && !checked.isFree ? TAKEN : explainForm(name)) ?? true,
  };

  return {
    rules,
    checked,
    isChecking,
    /** Once she has stopped typing, it is looked up. */
    change: (name: string) => {
      // What is still being asked was about another name.
      checks.cancel();
      setChecking(false);
      if (name && !explainForm(name)) pause.wait(() => void check(name));
      else pause.cancel();
    },
    /** For the moment in which the store is opened: nobody knows of a name that was just typed. */
    confirm: async (name: string): Promise<boolean> => {
      if (checked?.name === name) return checked.isFree;
      pause.cancel();
      return check(name, (error) => showToastError(explainFailure(error)));
    },
  };
};
