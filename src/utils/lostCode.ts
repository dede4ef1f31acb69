import { loadAnewOnce } from '@/platform/loadAnew';
import { isCalm } from '@/routes/confirmations';
import { oweReading } from './owedReadings';

/**
 * Code didn't come that she hasn't asked for by herself. The page is loaded anew when she is back or online,
 * but what she fills in or pays isn't taken from under her hands.
 */
export const oweCode = (): void =>
  oweReading('code', async () => {
    if (isCalm()) await loadAnewOnce();
    oweCode();
  });
