/*
 * Passes on the special rows defined in ladders, unchanged, as this table.
 */
import { specialRows } from '../ladders';

export default specialRows;
