/** The user, the lines and the attributes travel with the next recorded error. */
export interface CrashReports {
  setUserId(id: string): Promise<void>;
  log(message: string): void;
  setAttributes(attributes: Record<string, string>): Promise<void>;
  recordError(error: unknown): void;
}

/** Whatever was thrown, as the error that the report wants. */
export const toError = (thrown: unknown): Error =>
  thrown instanceof Error ? thrown : new Error(String(thrown));
