/** Asks once for every different key, all at the same time, and answers in the order of the keys. */
export const askOncePerKey = async <Answer>(
  keys: string[],
  ask: (key: string) => Promise<Answer>,
): Promise<Answer[]> => {
  const answers = new Map<string, Promise<Answer>>();
  return Promise.all(
    keys.map((key) => {
      const answer = answers.get(key) ?? ask(key);
      answers.set(key, answer);
      return answer;
    }),
  );
};
