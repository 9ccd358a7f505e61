import { levelRows } from '../../pass/rows';

/** The seasons have two sets of rewards by turns. */
export default levelRows(30, 2);
