import { showAlert } from '@/platform/dialog';

interface Question {
  title: string;
  message: string;
}

/** Answers which of them she chose. Closing the dialog means the first one. */
export const askToChoose = <Answer extends string>(
  question: Question,
  answers: Answer[],
): Promise<Answer> =>
  new Promise((resolve) =>
    showAlert({
      ...question,
      buttons: answers.map((text, place) => ({
        text,
        ...(place === 0 && { style: 'cancel' }),
        onPress: () => resolve(text),
      })),
    }),
  );

/** Answers whether she goes on. Closing the dialog means that she doesn't. */
export const askToGoOn = async ({
  no,
  yes,
  ...question
}: Question & { no: string; yes: string }): Promise<boolean> =>
  (await askToChoose(question, [no, yes])) === yes;
