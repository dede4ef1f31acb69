// Browsers have no store of their own for secrets.
export { deviceStorage as secureStorage } from './storage.web';
