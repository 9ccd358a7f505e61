import { levelRows } from '../../pass/rows';

/** There are two sets of rewards, which the seasons use in turn. */
export default levelRows(30, 2);
