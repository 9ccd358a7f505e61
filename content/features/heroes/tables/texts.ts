/*
 * Makes a text of each roster entry's motto, keyed by MOTTO_TEXTS_FROM + id.
 */
import { ROSTER } from '../roster';
import { MOTTO_TEXTS_FROM } from '../sayings';

export default Object.fromEntries(ROSTER.map(({ id, motto }) => [MOTTO_TEXTS_FROM + id, motto]));
