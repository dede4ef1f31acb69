import { audienceOf, requestHomeAhead } from '@/services/homeService';
import { getUserStateFromAsyncStorage } from '@/services/storedUserState';
import { TokenManager } from '@/services/tokenManager';

/** The session's token and home's content travel while the rest of the app is still being loaded. */
const ask = async () => {
  const token = await TokenManager.getToken();
  requestHomeAhead(audienceOf(token, await getUserStateFromAsyncStorage()));
};

void ask().catch(() => {});
