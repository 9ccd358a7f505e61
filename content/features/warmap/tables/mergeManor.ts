/*
 * Serves MANORS unchanged, so levels and awards are edited there.
 */
import { MANORS } from '../manors';

export default MANORS;
