/** What the account lookup says of somebody who wants to sign in. */
export interface UserAuthStatusResult {
  status: 'VALID' | 'PENDING' | 'BLOCKED';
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

export interface AnswersVerificationResult {
  status: 'SUCCESS' | 'FAILED' | 'BLOCKED';
  retries_available?: number;
}
