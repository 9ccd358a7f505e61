/*
 * Numbers the place rows from 1 and adds the cycle.
 */
import { placeRows } from '../../contest/awards';
import { KING_CYCLE } from '../stages';

const WORTH = 3;

export default Object.fromEntries(placeRows(WORTH).map((row, i) => [i + 1, { cycle: KING_CYCLE, ...row }]));
