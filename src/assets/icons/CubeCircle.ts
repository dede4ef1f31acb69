import { cubeLines } from './Cube';
import { ringIcon } from './drawing';

export const CubeCircle = ringIcon(cubeLines);
