import { TokenManager } from '@/services/tokenManager';

// Every other request needs the token, so it travels while the rest of the code is still being read.
void TokenManager.getToken().catch(() => {});
