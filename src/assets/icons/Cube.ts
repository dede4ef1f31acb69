import { lineIcon } from './drawing';

export const cubeLines = 'm12 2 8.7 5v10L12 22l-8.7-5V7zM3.3 7l8.7 5 8.7-5M12 12v10';

export const Cube = lineIcon(cubeLines);
