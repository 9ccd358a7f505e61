/*
 * Passes on the star rows defined in ladders, unchanged, as this table.
 */
import { starRows } from '../ladders';

export default starRows;
