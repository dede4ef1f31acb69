import { sandboxOrigin } from './origin';

/** Hands the sandbox what a phone would hand to an outside service. Nobody waits; nothing fails. */
export const sendRecord = async (
  kind: 'analytics' | 'crashes' | 'monitoring',
  record: Record<string, unknown>,
): Promise<void> => {
  try {
    await fetch(`${sandboxOrigin}/sandbox/records/${kind}`, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify(record),
    });
  } catch {
    // A lost record is no reason to disturb the user.
  }
};
