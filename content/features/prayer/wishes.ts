// What the two prayers cost, and which pieces can be wished for. The stand-in draws from the same lists.
import { PIECES } from '../godEquip/suits';

export const STAR_CHARM = 126911;
export const FLAME_CHARM = 126912;

/** How many stars a piece must have to be wished for. */
export const WISH_STARS = [4, 5];
/** Out of this many prayers, one is sure to bring a wish. */
export const SURE_EVERY = 30;

export const wishRows = (star: number) =>
  Object.fromEntries(
    PIECES.filter((piece) => piece.star === star).map(({ tid, suit }, at) => [at + 1, { type: suit.id, tid }]),
  );
