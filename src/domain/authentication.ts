const UserAuthStatus = {
  VALID: 'VALID',
  /** The online account waits for its first password. */
  PENDING: 'PENDING',
  BLOCKED: 'BLOCKED',
} as const;

/** What the account lookup says of somebody who wants to sign in. */
export interface UserAuthStatusResult {
  status: keyof typeof UserAuthStatus;
  customer_id: string;
  customer_name?: string;
  /** The ways in which she can prove who she is. */
  validations: { type: string; value: string }[];
}

export interface VerificationQuestion {
  id: string | number;
  label: string;
  options: { id: string | number; value: string; checked?: boolean }[];
}

export interface VerificationQuestions {
  questions: VerificationQuestion[];
}

export interface VerificationAnswer {
  id: VerificationQuestion['id'];
  option: VerificationQuestion['id'];
}

const AnswersVerification = {
  SUCCESS: 'SUCCESS',
  FAILED: 'FAILED',
  BLOCKED: 'BLOCKED',
} as const;

export interface AnswersVerificationResult {
  status: keyof typeof AnswersVerification;
  retries_available?: number;
}

/** The answers that she picked. Fails while a question has none. */
export const createVerificationAnswersRequest = (
  questions: VerificationQuestion[],
): VerificationAnswer[] =>
  questions.map(({ id, options }) => {
    const picked = options.find(({ checked }) => checked);
    if (!picked) throw new Error('A question has no answer');
    return { id, option: picked.id };
  });
