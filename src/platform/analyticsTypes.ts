export interface Analytics {
  logEvent(name: string, params?: Record<string, unknown>): Promise<void>;
  /** Null while nobody is signed in. */
  setUserId(id: string | null): Promise<void>;
}
