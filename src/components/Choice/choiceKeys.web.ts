const STEPS: Partial<Record<string, number>> = {
  ArrowDown: 1,
  ArrowRight: 1,
  ArrowUp: -1,
  ArrowLeft: -1,
};

const neighbourOf = (radio: Element, step: number) => {
  const radios = [...(radio.closest('[role=radiogroup]')?.querySelectorAll('[role=radio]') ?? [])];
  return radios.at((radios.indexOf(radio) + step) % radios.length);
};

const onKeyDown = (event: KeyboardEvent) => {
  const { target, key } = event;
  if (
    !(target instanceof HTMLElement) ||
    !target.matches('div[role=checkbox], div[role=radio], div[role=switch]')
  )
    return;
  const step = target.matches('[role=radio]') && STEPS[key];
  if (key !== ' ' && !step) return;
  event.preventDefault();
  if (!step) return target.click();
  const neighbour = neighbourOf(target, step);
  if (neighbour instanceof HTMLElement) neighbour.focus();
};

/**
 * Boxes and radios answer to the space bar, and the arrows go from radio to radio: what people
 * expect of them in a browser, and a pressable area lacks. Moving alone chooses nothing, because a
 * choice may close the list.
 */
export const listenToChoiceKeys = () => document.addEventListener('keydown', onKeyDown);
