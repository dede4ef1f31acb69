/** A number between 0 and 4294967295 that depends on the text alone. */
export const hashOf = (text: string): number => {
  let hash = 2166136261;
  for (let index = 0; index < text.length; index++)
    hash = Math.imul(hash ^ text.charCodeAt(index), 16777619);
  hash = Math.imul(hash ^ (hash >>> 15), 2246822507);
  return (hash ^ (hash >>> 13)) >>> 0;
};

/** Choices that look like chance and are the same in every run. */
export const choicesOf = (seed: string) => {
  let count = 0;
  const next = () => hashOf(`${seed}/${count++}`) / 2 ** 32;
  const whole = (from: number, to: number) => from + Math.floor(next() * (to - from + 1));
  const pick = <Item>(list: readonly Item[]): Item => {
    const item = list[whole(0, list.length - 1)];
    if (item === undefined) throw new Error(`Nothing to choose from for ${seed}`);
    return item;
  };
  const some = <Item>(list: readonly Item[], count: number): Item[] => {
    const rest = [...list];
    return Array.from({ length: Math.min(count, rest.length) }, () => {
      const item = pick(rest);
      rest.splice(rest.indexOf(item), 1);
      return item;
    });
  };
  return { whole, pick, some };
};
