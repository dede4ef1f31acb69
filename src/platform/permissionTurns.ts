import { onAppReturn } from './appReturn';
import { oneByOne } from './oneByOne';

/** The answer comes together with the app; one that isn't there by then is lost. */
const ANSWER_MS = 1000;

const inTurn = oneByOne();

/**
 * Asks her for a permission when no other question is open. Phones take a second one amiss, and the
 * answer to the first is lost. So it is when the system has made the app's window anew meanwhile: whoever
 * asked is gone then, and the next one may ask.
 */
export const askInTurn = async <Answer>(ask: () => Promise<Answer>): Promise<Answer> => {
  const { answer } = await inTurn(async () => {
    const answer = ask();
    await new Promise<void>((goOn) => {
      const end = () => {
        stop();
        goOn();
      };
      const stop = onAppReturn(() => void setTimeout(end, ANSWER_MS));
      answer.then(end, end);
    });
    return { answer };
  });
  return answer;
};
