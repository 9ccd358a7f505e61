/*
 * Lists each piece once, at quality 3, under its own tid.
 */
import { PIECES } from '../suits';

export default Object.fromEntries(PIECES.map(({ tid, suit }) => [tid, { suit_id: suit.id, item_id: tid, quality: 3 }]));
