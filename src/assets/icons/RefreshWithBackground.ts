import { discIcon } from './drawing';
import { refreshLines } from './Refresh';

export const RefreshWithBackground = discIcon(refreshLines);
