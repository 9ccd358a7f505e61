/*
 * Gives the new player packs as advertising rows, by id.
 */
import { advertised, NEW_PLAYER_PACKS } from '../packs';

export default advertised(NEW_PLAYER_PACKS);
