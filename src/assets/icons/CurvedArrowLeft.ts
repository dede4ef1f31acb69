import { lineIcon } from './drawing';

export const CurvedArrowLeft = lineIcon('m8.5 4-5 5 5 5m-5-5h11a5.8 5.8 0 0 1 0 11.6H8');
