import { lacedShoes } from './lacedShoes';
import { openShoes } from './openShoes';

/** Shoes are drawn from the side, the toe to the left, in a square of 1000 with the ground here. */
export const GROUND = 742;

export const footwear = { ...lacedShoes, ...openShoes };
