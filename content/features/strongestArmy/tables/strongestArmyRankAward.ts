/*
 * Numbers the place rows made with `WORTH` from 1.
 */
import { placeRows } from '../../contest/awards';

const WORTH = 3;

export default Object.fromEntries(placeRows(WORTH).map((row, i) => [i + 1, row]));
