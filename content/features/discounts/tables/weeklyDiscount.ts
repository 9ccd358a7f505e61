/*
 * Gives the weekly packs as advertising rows keyed by id.
 */
import { advertised, WEEKLY_PACKS } from '../packs';

export default advertised(WEEKLY_PACKS);
