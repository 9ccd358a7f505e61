/*
 * Gives the day packs as advertising rows keyed by id.
 */
import { advertised, DAY_PACKS } from '../packs';

export default advertised(DAY_PACKS);
