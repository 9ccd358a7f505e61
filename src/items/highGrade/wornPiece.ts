import { HeroManager } from '#hero/own/HeroManager';
import type { PropVo } from '../prop/PropVo';

/** The piece as its wearer's record has it by now. */
export function wornPiece(piece: PropVo): PropVo {
  return HeroManager.getInstance().getOneHeroInfoMsg(piece.heroId)?.getEquipProp(piece.subtype) ?? piece;
}
