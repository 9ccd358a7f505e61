/*
 * Passes on the level rows defined in ladders, unchanged, as this table.
 */
import { levelRows } from '../ladders';

export default levelRows;
