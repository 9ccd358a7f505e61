import { HeroManager } from '#hero/own/HeroManager';
import type { PropVo } from '../prop/PropVo';
import { BagManager } from './BagManager';

/** The piece with that id, in the bag or on a hero; null when the player has it no longer. */
export function ownedPiece(id: number): PropVo | null {
  const worn = HeroManager.getInstance().heroListVoNotSort.flatMap((hero) => hero.pieces);
  return BagManager.getInstance().getPropById(id) ?? worn.find((piece) => piece.id === id) ?? null;
}
