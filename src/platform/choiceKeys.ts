const STEPS: Partial<Record<string, number>> = {
  ArrowDown: 1,
  ArrowRight: 1,
  ArrowUp: -1,
  ArrowLeft: -1,
};

const neighbourOf = (one: Element, step: number) => {
  const group = one.closest('[role=radiogroup], [role=tablist]');
  const all = [...(group?.querySelectorAll(`[role=${one.getAttribute('role')}]`) ?? [])];
  return all.at((all.indexOf(one) + step) % all.length);
};

const onKeyDown = (event: KeyboardEvent) => {
  const { target, key } = event;
  if (
    !(target instanceof HTMLElement) ||
    !target.matches('div:is([role=checkbox], [role=radio], [role=switch], [role=tab])')
  )
    return;
  const step = target.matches('[role=radio], [role=tab]') && STEPS[key];
  if (key !== ' ' && !step) return;
  event.preventDefault();
  if (!step) return target.click();
  const neighbour = neighbourOf(target, step);
  if (neighbour instanceof HTMLElement) neighbour.focus();
};

/**
 * Boxes, radios and tabs answer to the space bar, and the arrows go from one to the next: what people
 * expect of them in a browser, and a pressable area lacks. Moving alone chooses nothing, because a
 * choice may close the list.
 */
export const listenToChoiceKeys = () => document.addEventListener('keydown', onKeyDown);
