import { oneByOne } from './oneByOne';

/**
 * Asks her for a permission when no other question is open. Android refuses a second one unseen, and the
 * answer to the first is lost.
 */
export const askInTurn = oneByOne();
