/** Answers whether the text can be pasted now: a browser may refuse it. */
export type CopyToClipboard = (text: string) => Promise<boolean>;
