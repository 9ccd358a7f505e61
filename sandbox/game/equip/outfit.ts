import type { PropMsgVo } from '#items/prop/messages';
import type { Game } from '../Game';
import { EQUIPS, pieceWith } from './pieces';

/** The id of the plainest piece of each slot. The ids of the better pieces follow it. */
const FIRSTS = [115101, 115201, 115301, 115401];
const TIERS = [5, 4, 3, 2, 1, 0];
/** The jewel in a hole, by the hole's colour. */
const JEWELS = [0, 120102, 120202, 120302];

/** What a rival's hero of this level is seen to wear. */
export const outfitOf = (game: Game, level: number): PropMsgVo[] =>
  FIRSTS.map((first, at) => {
    const tid = first + (TIERS.find((tier) => (EQUIPS[first + tier]?.limitLv ?? 0) <= level) ?? 0);
    const jewelList = (EQUIPS[tid]?.holes ?? []).map((colour, index) => ({ hole: index + 1, tempId: JEWELS[colour] }));
    return pieceWith(game, { id: at + 1, tid, count: 1, strengthenLv: Math.floor(level / 2), jewelList });
  });
