/*
 * Turns a worn piece into the next template of its line, or shows beforehand what it would become.
 * Both commands read the same row, found by the piece's present template; without one, it is at
 * the top.
 */
import { rowsOf } from '#content/tables';
import type { EquipAdvanceConfigVo } from '#items/equipAdvance/EquipAdvanceManager';
import { C_EQUIP_ADVANCE, C_NEXT_EQUIP_DATA, M_EQUIP_ADVANCE, M_NEXT_EQUIP_DATA } from '#items/equipAdvance/messages';
import { charge } from '../bag/items';
import { reportDeed } from '../deeds';
import { changePiece, pieceWith, wornPiece } from '../equip/pieces';
import type { Game } from '../Game';
import { tellHero } from '../hero/owning';
import { need, Refused } from '../refusal';

declare module '../deeds' {
  interface DeedKinds {
    advanceEquip: 'pieces advanced, of the template that they have become';
  }
}

const TIERS = rowsOf<EquipAdvanceConfigVo>('equipAdvance');

export default function advance(game: Game): void {
  game.on(C_NEXT_EQUIP_DATA, ({ heroId, equipId }) => {
    const { piece } = wornPiece(game, heroId, equipId);
    const { next_id: tid } = need(TIERS[piece.tid], Refused.AT_TOP);
    // `pieceWith` makes a copy, so the worn piece stays as it is.
    game.send(M_NEXT_EQUIP_DATA, { equipData: pieceWith(game, piece, { tid }) });
  });
  game.on(C_EQUIP_ADVANCE, ({ heroId, equipId }) => {
    const { hero, piece } = wornPiece(game, heroId, equipId);
    const { next_id: tid, costs } = need(TIERS[piece.tid], Refused.AT_TOP);
    charge(game, costs);
    // Only the template changes. Strengthening and jewels stay, and `changePiece` works out the
    // dependent fields, such as `fight`, anew.
    changePiece(game, piece, { tid });
    tellHero(game, hero);
    game.send(M_EQUIP_ADVANCE, { equipId, equipTId: tid, heroId });
    reportDeed(game, 'advanceEquip', { of: tid });
  });
}
