// What the two prayers cost, and which pieces can be wished for. The stand-in draws from the same lists.
import { PIECES } from '../godEquip/suits';

export const STAR_CHARM = 126911;
export const FLAME_CHARM = 126912;

/** Of how many stars the pieces are that can be wished for. */
export const WISH_STARS = [4, 5];
/** One prayer of so many is sure to bring a wish. */
export const SURE_EVERY = 30;

export const wishRows = (star: number) =>
  Object.fromEntries(
    PIECES.filter((piece) => piece.star === star).map(({ tid, suit }, at) => [at + 1, { type: suit.id, tid }]),
  );
