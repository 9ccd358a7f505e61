import { HeroManager } from '#hero/own/HeroManager';
import type { PropVo } from '../prop/PropVo';

/** The present record of a worn piece, which each update of its hero replaces. */
export function wornPiece(piece: PropVo): PropVo {
  return HeroManager.getInstance().getOneHeroInfoMsg(piece.heroId)?.getEquipProp(piece.subtype) ?? piece;
}
