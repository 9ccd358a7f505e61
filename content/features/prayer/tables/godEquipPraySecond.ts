/*
 * Lists the five-star pieces that can be wished for, numbered from 1.
 */
import { WISH_STARS, wishRows } from '../wishes';

export default wishRows(WISH_STARS[1]);
