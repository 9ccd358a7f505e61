/*
 * Sets jewels into the holes of worn equipment and takes them out again. Both commands go through
 * `set`, which returns the former jewel to the bag, and then tell the client about the hero.
 */
import { PropType } from '#core/const/PropType';
import { C_INLAY_JEWEL, C_UNLOAD_JEWEL } from '#items/equip/messages';
import type { PropMsgVo } from '#items/prop/messages';
import { PROPS } from '../bag/Bag';
import { addItems, lookUp, takeItems } from '../bag/items';
import { reportDeed } from '../deeds';
import type { Game } from '../Game';
import { tellHero } from '../hero/owning';
import { need, Refused } from '../refusal';
import { changePiece, EQUIPS, wornPiece } from './pieces';

declare module '../deeds' {
  interface DeedKinds {
    inlayJewel: 'jewels set, of their template';
  }
}

const TEXT_HOLE_LOCKED = 7301008;

/**
 * 0 stands for a hole without an entry as well as for an emptied one.
 */
const jewelIn = (piece: PropMsgVo, hole: number) => piece.jewelList.find((its) => its.hole.value === hole)?.tempId ?? 0;

export default function jewels(game: Game): void {
  /** The jewel that was in the hole goes back into the bag. */
  function set(piece: PropMsgVo, hole: number, tempId: number): void {
    // Read first, because `changePiece` replaces the list.
    const old = jewelIn(piece, hole);
    const others = piece.jewelList.filter((its) => its.hole.value !== hole);
    changePiece(game, piece, { jewelList: [...others, { hole, tempId }] });
    if (old > 0) addItems(game, [{ tid: old, count: 1 }]);
  }

  game.on(C_INLAY_JEWEL, ({ heroId, equipPropId, hole, jewelPropId }) => {
    const { hero, piece } = wornPiece(game, heroId, equipPropId);
    // Holes count from 1. A hole that the template lacks, such as 0, gives undefined and is
    // refused.
    const colour = need(EQUIPS[piece.tid]?.holes?.[hole.value - 1], TEXT_HOLE_LOCKED);
    const picked = [{ id: jewelPropId, count: 1 }];
    const [{ tid }] = lookUp(game, picked);
    // A jewel fits only if its sub-type equals the hole's colour.
    need(PROPS[tid]?.type === PropType.JEWEL && PROPS[tid].subtype === colour, Refused.UNUSABLE);
    takeItems(game, picked);
    set(piece, hole.value, tid);
    tellHero(game, hero);
    reportDeed(game, 'inlayJewel', { of: tid });
  });
  game.on(C_UNLOAD_JEWEL, ({ heroId, equipPropId, hole }) => {
    const { hero, piece } = wornPiece(game, heroId, equipPropId);
    need(jewelIn(piece, hole.value) > 0, Refused.GONE);
    // The entry stays with template 0, which `jewelIn` reads as empty.
    set(piece, hole.value, 0);
    tellHero(game, hero);
  });
}
