/*
 * Takes the rows of the rewards from levelRows, called with 30.
 */
import { levelRows } from '../../pass/rows';

export default levelRows(30);
