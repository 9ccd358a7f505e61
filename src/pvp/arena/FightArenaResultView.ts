/*
 * Shows the result that ArenaController left in the manager, for a fresh challenge as well as for
 * a replay.
 */
import type { FightVo } from '#fight/data/FightVo';
import { isOwnId } from '../shared/Combatant';
import { RankedResultView } from '../shared/RankedResultView';
import { ArenaManager } from './ArenaManager';

export class FightArenaResultView extends RankedResultView {
  showPanel(fight: FightVo): this {
    const { attacker, defender, itemList } = ArenaManager.getInstance().fightArenaResultVo ?? {};
    // Without a stored result the player counts as the attacker.
    const isAttacker = !attacker || isOwnId(attacker.playerId);
    return this.showChallenge({ attacker, defender, isAttacker, fights: [fight], awards: itemList });
  }
}
