/*
 * Shows the outcome of a challenge or replay, joining the manager's stored result with the fights
 * of the current series.
 */
import { FightManager } from '#fight/data/FightManager';
import { isOwnId } from '../shared/Combatant';
import { SeriesResultView } from '../shared/SeriesResultView';
import { hegemony } from './HegemonyManager';
import { shown } from './records';

export class FightHegemonyResultView extends SeriesResultView {
  showPanel(): this {
    // Without a stored result both players are undefined, and the player counts as the attacker.
    const { attacker, defender, itemList } = hegemony().fightHegemonyResultVo ?? {};
    return this.showChallenge({
      attacker: attacker && shown(attacker),
      defender: defender && shown(defender),
      isAttacker: !attacker || isOwnId(attacker.playerId),
      fights: FightManager.getInstance().fightVoArray,
      awards: itemList,
    });
  }
}
