import { HeroManager } from '#hero/own/HeroManager';
import type { PropVo } from '../prop/PropVo';
import { BagManager } from './BagManager';

/** The piece with this id, in the bag or on a hero; null if the player no longer has it. */
export function ownedPiece(id: number): PropVo | null {
  const worn = HeroManager.getInstance().heroListVoNotSort.flatMap((hero) => hero.pieces);
  return BagManager.getInstance().getPropById(id) ?? worn.find((piece) => piece.id === id) ?? null;
}
